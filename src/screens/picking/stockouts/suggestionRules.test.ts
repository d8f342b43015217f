/*
 * Pins down the slot check, the sending rule, the hints and the rows of the order choice as tables
 * of cases. The order cases spread a small change over `ready`, an order that may be sent within
 * the slot, so a row shows just what makes it differ. Several rows combine conditions, because the
 * functions under test return at the first match and the order of their checks matters.
 */
import { type SubmissionFlag } from '@/model/Submission';
import { isInSlot } from '@/services/format/dates';
import { canSendSuggestions, getHint, getOrderChoice, type OrderProgress } from './suggestionRules';

const ready: OrderProgress = { flags: [], listed: 0, suggested: 2 };
const requested: SubmissionFlag[] = ['STOCKOUTS_REQUESTED'];
const running: SubmissionFlag[] = [...requested, 'STOCKOUTS_HAS_INITIALIZED'];
const finished: SubmissionFlag[] = [...running, 'STOCKOUTS_FINISHED'];

test.each([
  ['08:00:00', false],
  ['08:00:01', true],
  ['20:59:59', true],
  ['21:00:00', false],
])('%s in a slot from 8 to 21: %s', (time, inSlot) => {
  // Without a zone suffix this is read as local time, so the rows hold in whichever zone the tests
  // run.
  const now = new Date(`2026-01-15T${time}`);
  expect(isInSlot({ startTime: '08:00:00', endTime: '21:00:00' }, now)).toBe(inSlot);
  expect(isInSlot(undefined, now)).toBe(false);
});

// With one product listed and none suggested, the missing suggestions win over the disclaimer. A
// finished order has no hint even outside the slot.
test.each<[Partial<OrderProgress>, boolean, boolean, string | undefined]>([
  [{}, true, true, undefined],
  [{ listed: 1 }, true, false, 'validateReplacementDisclaimer'],
  [{ listed: 1, suggested: 0 }, true, false, 'youHaveNoProductsToSendSuggestionsForReplacements'],
  [{ flags: requested }, true, false, 'processingTheSuggestionsWeWillConfirmInAFewSeconds'],
  [{ flags: running }, true, false, undefined],
  [{}, false, false, 'validateReplacementWithScheduledTime'],
  [{ flags: finished }, false, false, undefined],
])('%j, in slot %s: can send %s, hint %s', (change, inSlot, canSend, hint) => {
  const progress = { ...ready, ...change };
  expect([canSendSuggestions(progress, inSlot), getHint(progress, inSlot)]).toEqual([
    canSend,
    hint,
  ]);
});

// A listed product hides that the order is running, but not that it is finished.
test.each<[Partial<OrderProgress>, string, string, string | undefined]>([
  [{}, 'withProductsToValidate', 'verify', 'chevron'],
  [{ flags: running }, 'validatingWithTheCustomer', 'goToPending', 'timer'],
  [{ suggested: 0 }, 'noProductsToValidate', 'goToPending', undefined],
  [{ flags: running, listed: 1 }, 'withListedProducts', 'goToList', undefined],
  [{ flags: finished, listed: 1 }, 'validatedWithTheCustomer', 'goToPending', 'check'],
  [
    { flags: [...finished, 'STOCKOUTS_TIMEOUT'] },
    'messageClientNotResponseTitle',
    'goToPending',
    'check',
  ],
])('order choice for %j is %s', (change, description, action, icon) => {
  expect(getOrderChoice({ ...ready, ...change })).toEqual({ description, action, icon });
});
