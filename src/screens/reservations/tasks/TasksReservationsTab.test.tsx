import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type QuestType } from '@/model/Quest';
import { links } from '@/platform/lifecycle/links';
import * as api from '@/services/api/graphqlApi';
import * as questApi from '@/services/api/questActions';
import { storage } from '@/services/storage/storage';
import { readRecord } from '@/store/readRecord';
import { alerts, backend, pressAlertButton, renderScreen } from '@/testing';
import { requestsSettled } from '@/testing/network';
import { type RenderScreenOptions } from '@/testing/renderScreen';
import { ReservationsScreen } from '../ReservationsScreen';

const userId = '1001';

const openLink = jest.spyOn(links, 'open').mockResolvedValue();
const request = jest.spyOn(questApi, 'requestForQuest');
const load = jest.spyOn(api, 'getQuestsByUser');
beforeEach(() => [openLink, request, load].forEach((spy) => spy.mockClear()));

const openTab = ({ session, ...options }: RenderScreenOptions = {}) =>
  renderScreen(ReservationsScreen, 'ReservationsScreen', undefined, {
    ...options,
    session: { isReservationsActive: false, ...session },
  });

function hold(id: string, changes: object = {}) {
  backend.world.tasks.reserve(id, userId);
  return Object.assign(backend.world.tasks.getOrThrow(id), changes);
}

const press = async (button: string) =>
  fireEvent.press(await screen.findByTestId(`forms-button-${button}`));

const inProgress = { status: 'IN_PROGRESS' };
const webForm = { formType: 'WEB', formInfo: { url: '/web-form' } };

test.each<[type: QuestType, changes: object, button: string, opens: string, sends: string[]]>([
  ['MERCHANDISING', {}, 'start', 'FormScreen', []],
  ['OTHERS', webForm, 'start', 'QuestScreen', []],
  ['OTHERS', { ...webForm, countSoftReject: 1 }, 'deepLink', 'QuestScreen', []],
  ['OTHERS', { formType: 'WEB', countSoftReject: 1 }, 'deepLink', 'FormScreen', []],
  ['SHOPPER', {}, 'start', 'FormScreen', []],
  ['PICKING_SHOPPER', {}, 'start', 'FormScreen', ['START']],
  ['DELIVERY_SHOPPER', {}, 'start', 'FormScreen', ['START']],
  ['BELLVO_SHOPPER', {}, 'start', 'client app', ['START']],
  ['BELLVO_SHOPPER', inProgress, 'deepLink', 'client app', []],
  ['BELLVO_SHOPPER', { countSoftReject: 1 }, 'deepLink', 'FormScreen', []],
  ['PERLANU_SHOPPER', { ...webForm, ...inProgress }, 'deepLink', 'FormScreen', []],
  ['SHOPPER', { ...inProgress, inProgressStatus: 'DELIVERED' }, 'evidence', 'FormScreen', []],
  ['BELLVO_SHOPPER', inProgress, 'manualEnd', 'CancelBellvoScreen', []],
  ['BELLVO_SHOPPER', {}, 'cancel', 'CancelBellvoScreen', []],
  ['DASTIRO_SHOPPER', {}, 'cancel', 'CancelGenericScreen', []],
])('a %s task %j: %s opens %s', async (type, changes, button, opens, sends) => {
  hold('2-order-501', { type, ...changes });
  const { currentRoute } = await openTab();
  await press(button);

  const opened = () => (openLink.mock.calls.length ? 'client app' : currentRoute()?.name);
  await waitFor(() => expect(opened()).toBe(opens));
  expect(request.mock.calls.map(([body]) => body.action)).toEqual(sends);
  if (sends.length && opens === 'FormScreen') {
    expect(currentRoute()?.params).toMatchObject({ quest: inProgress });
  }
});

test("starting an order of the client's app reports the worker as busy", async () => {
  const task = hold('2-order-501', { type: 'BELLVO_SHOPPER' });
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store: task.store, userId }));
  await openTab();
  await press('start');
  const asked = () => backend.world.asked.map(({ path }) => path);
  await waitFor(() => expect(asked()).toContainEqual(expect.stringMatching(/user\/busy$/)));
});

test.each([
  [200, true],
  [504, true],
  [409, undefined],
])('a start answered with %s takes the order again: %s', async (answer, expected) => {
  const { id } = hold('2-order-501', { type: 'PICKING_SHOPPER' });
  if (answer !== 200) backend.world.outages.push({ path: 'task-reservations', answer });
  await openTab({ records: { [id]: { cancelledReservation: '', isGivenBack: true } } });
  await press('start');
  await waitFor(() => expect(request).toHaveBeenCalled());
  await waitFor(() => expect(readRecord(id)?.isTakenAgain).toBe(expected));
});

test('a refused start is sent once, opens nothing and ends in an alert', async () => {
  hold('2-order-501', { type: 'BELLVO_SHOPPER' });
  backend.world.outages.push({ path: 'task-reservations', answer: 500 });
  await openTab();
  const start = await screen.findByTestId('forms-button-start');
  fireEvent.press(start);
  fireEvent.press(start);
  await waitFor(() =>
    expect(alerts).toHaveBeenCalledWith(strings.errorTitle, expect.stringContaining('TraceId: ')),
  );
  expect(request).toHaveBeenCalledTimes(1);
  expect(openLink).not.toHaveBeenCalled();
});

test.each([
  ['at the cluster', 'QuestsScreen', { store: { id: 5 }, storeIds: [4, 5] }],
  ['nowhere', 'CheckinCluster', {}],
])('a start that needs a check-in, checked in %s, opens %s', async (_, route, checkin) => {
  hold('4-audit', { meta: { store: { requireCheckin: true, requireCheckinTo: 'START' } } });
  await storage.set('CHECKIN_RECORD', JSON.stringify(checkin));
  const { currentRoute } = await openTab();
  await press('start');
  await waitFor(() => expect(currentRoute()?.name).toBe(route));
});

test.each([
  ['only reserved', {}, undefined, false],
  ['opened', {}, { '2-audit': {} }, true],
  ['in progress', inProgress, undefined, true],
])('cancelling a task that is %s', async (_, changes, records, reportsPresence) => {
  const task = hold('2-audit', changes);
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store: task.store, userId }));
  await openTab({ records });
  await press('cancel');
  await pressAlertButton(strings.yes_cancel);
  await screen.findByTestId('reservationsScreen-empty');
  expect(task.status).toBe('OPEN');
  await act(requestsSettled);
  // The presence update begins with the short form of this query.
  expect(load.mock.calls.some(([, isShort]) => isShort)).toBe(reportsPresence);
});

test('a shopper order can be finished manually from its cancel dialog', async () => {
  const order = hold('2-order-501', { type: 'SHOPPER' });
  await openTab();
  await press('cancel');
  fireEvent.press(await screen.findByText(strings.will_you_complete_the_task_yes));
  fireEvent.press(screen.getByText(strings.cancelTaskButton.toUpperCase()));
  await screen.findByTestId('forms-button-evidence');
  expect(order.inProgressStatus).toBe('MANUALLY');
});

test('a tab opened offline loads on reconnect, and a failure does not read as empty', async () => {
  const { setSession } = await openTab({ session: { hasInternet: false } });
  backend.world.outages.push({ path: '/quests/graphql', answer: 500, times: 1 });
  await setSession({ hasInternet: true });
  const retry = await screen.findByText(strings.retry);
  expect(alerts).toHaveBeenCalledWith('', strings.networkServerError);
  expect(screen.queryByTestId('reservationsScreen-empty')).toBeNull();
  fireEvent.press(retry);
  await screen.findByTestId('reservationsScreen-empty');
});

test('a tab opened right after the login waits for the profile', async () => {
  const { setSession } = await openTab({ session: { userId: '', phone: '' } });
  expect(load).not.toHaveBeenCalled();
  expect(screen.getByLabelText(strings.loading)).toBeTruthy();
  await setSession({ userId, phone: '+525510000001' });
  await screen.findByTestId('reservationsScreen-empty');
  expect(alerts).not.toHaveBeenCalled();
});

test('an older response does not bring back a cancelled task', async () => {
  hold('1-audit');
  const stale = await api.getQuestsByUser({ userId });
  const { navigate } = await openTab();
  await screen.findByTestId('forms-button-cancel');

  let respond = (_: typeof stale) => {};
  load.mockClear().mockReturnValueOnce(new Promise((resolve) => (respond = resolve)));
  await navigate('StoresScreen');
  await navigate('ReservationsScreen');
  await waitFor(() => expect(load).toHaveBeenCalled());
  await press('cancel');
  await pressAlertButton(strings.yes_cancel);
  await screen.findByTestId('reservationsScreen-empty');
  await act(async () => respond(stale));
  expect(screen.queryByTestId('forms-button-cancel')).toBeNull();
});
