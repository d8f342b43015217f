/*
 * Checks the pure rules for returning to the app, failed profile requests, task filters and user
 * type settings, with plain values in place of a backend or a session.
 */
import { type ApiError } from '@/services/api/clients';
import { k } from '@/services/config';
import { reduceAppState } from './foreground';
import {
  classifyProfileError,
  sessionFieldsOf,
  sessionErrorOf,
  taskFiltersOf,
  userTypeDataOf,
} from './profileRules';

const minute = 60_000;

test.each([
  // previous, next, ms since last handled → has returned, reopens the task
  ['background', 'active', minute, true, true],
  ['background', 'active', minute - 1, true, false],
  // The clock was set back by an hour.
  ['background', 'active', -60 * minute, true, true],
  ['active', 'background', minute, false, false],
  ['inactive', 'active', minute, true, true],
])('from %s to %s after %i ms', (previous, next, ms, back, reopens) => {
  // With handledAt at 0, the time passed in is also the time elapsed: 60,000 ms reopens the task
  // and 59,999 ms does not.
  const change = reduceAppState({ previous, handledAt: 0 }, next, ms);
  expect(change).toMatchObject({ hasReturned: back, reopensTask: reopens });
  expect(change.state.previous).toBe(next);
});

/**
 * Built in the same way as in classifyProfileError, which compares the whole URL. A 401 from
 * 'users/me' is therefore a plain failure.
 */
const refreshUrl = k.api.API_BASE_URL + k.api.API_OAUTH;

test.each([
  [403, 'users/me', 'blocked'],
  [400, refreshUrl, 'loggedOut'],
  [401, refreshUrl, 'loggedOut'],
  [503, refreshUrl, 'failed'],
  [0, refreshUrl, 'failed'],
  [401, 'users/me', 'failed'],
  [409, 'users/me', 'failed'],
])('a profile request that fails with %i at %s: %s', (statusCode, url, failure) => {
  const error: ApiError = {
    statusCode,
    statusText: '',
    raw: { message: '', type: 'response', url },
  };
  expect(classifyProfileError(error)).toBe(failure);
  expect(sessionErrorOf(error, 't1').isLoginOver).toBe(failure === 'loggedOut');
});

test('task type names are localised, and stored filters override them', () => {
  const types = [
    {
      id: 1,
      name: 'PICKING',
      displayName: 'Surtido',
      displayTranslations: { 'pt-br': 'Separação' },
    },
    { id: 2, name: 'SURVEY', displayName: 'Encuesta', displayTranslations: null },
  ];
  const chosen = { SURVEY: { id: 2, key: 'SURVEY', name: 'Antes', switch: false } };
  // The order of the names is that of the merged keys: defaults first, then the offered types. A
  // stored filter replaces the value but keeps the place, so 'Antes' stays last.
  const names = (country: string) =>
    Object.values(taskFiltersOf(types, country, chosen)).map(({ name }) => name);
  expect(names('BR')).toEqual(['Todos', 'Separação', 'Antes']);
  expect(names('MX')).toEqual(['Todos', 'Surtido', 'Antes']);
});

test("the user type's settings win over the worker's own", () => {
  const types = [
    { id: 16, meta: { requireCheckin: true } },
    { id: 1, meta: { ignoreLocation: true } },
  ];
  // Type 16 turns requireCheckin from false to true. The entry with id 1 does not match, so its
  // ignoreLocation must not appear.
  const profile = { userTypeId: 16, userTypeName: 'Ayudante', meta: { requireCheckin: false } };
  expect(userTypeDataOf(profile, types)).toEqual({
    id: 16,
    name: 'Ayudante',
    meta: { requireCheckin: true },
  });
  // Without settings of their own, the result leaves out the worker's id and name too.
  expect(userTypeDataOf({ userTypeId: 16 }, types)).toEqual({ meta: { requireCheckin: true } });
  // The session fields come from the worker's own settings, so requireCheckin is false here
  // although the merged value above is true.
  expect(sessionFieldsOf({ origin: 'null', ...profile })).toMatchObject({
    origin: 'app',
    requireCheckin: false,
    ignoreLocation: false,
  });
});
