import { type Quest } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { setTopLevelNavigator } from '@/services/navigation/navigation';
import { noopSessionFunctions, initialSession } from '@/services/session';
import { type TaskListHost } from '../shared/types';
import { createHandlerContext } from './context';
import { getActiveInvitations, getOfferedQuest } from './controlTower';
import { createInvitations } from './invitations';

jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/services/device/time', () => ({ syncNetworkTime: async () => {} }));
jest.mock('@/services/storage/storedJson', () => ({ readJson: async () => undefined }));
jest.mock('./controlTower', () => ({
  getRoom: async () => 'store:2',
  checkSummary: async () => {},
  getActiveInvitations: jest.fn(),
  getOfferedQuest: jest.fn(),
}));

const order = (id: string, changes?: Partial<Quest>): Quest => ({
  id,
  type: 'SHOPPER',
  status: 'OPEN',
  ...changes,
});

function openList(isFocused = () => true) {
  const list = { params: () => ({ store: { id: 2 } }), isFocused };
  const session = { ...initialSession, ...noopSessionFunctions };
  const context = createHandlerContext(list as unknown as TaskListHost, () => session);
  const ringer = { notifyPopup: () => {}, stopSound: () => {} };
  return { context, ...createInvitations(context, ringer) };
}

test('retries the invitation lookup while the network fails', async () => {
  jest.useFakeTimers();
  const response = { data: [{ quest_id: 'a' }], error: null, traceId: 't' };
  const failure = { data: null, error: { statusCode: 0 }, traceId: 't' } as never;
  jest.mocked(getActiveInvitations).mockResolvedValue(failure);
  const quest = order('a');
  jest.mocked(getOfferedQuest).mockResolvedValue(quest).mockResolvedValueOnce(null);

  const { context, checkPendingInvitations } = openList();
  await checkPendingInvitations();
  // Another event must not use up the attempts sooner.
  await checkPendingInvitations();
  await jest.advanceTimersByTimeAsync(150_000);
  expect(context.get().popupQuest).toBeNull();
  jest.mocked(getActiveInvitations).mockResolvedValue(response);
  await jest.advanceTimersByTimeAsync(12_000);
  expect(context.get().popupQuest).toEqual(quest);
});

test('a lost order is reported once for each invitation, however long it is listed', async () => {
  const lost = order('a', { status: 'RESERVED', reservation: { userId: '8' } });
  jest.mocked(getOfferedQuest).mockResolvedValue(lost);
  const { checkPendingInvitations } = openList();
  const reports = async (updated_at: string) => {
    const data = [{ quest_id: 'a', updated_at }];
    jest.mocked(getActiveInvitations).mockResolvedValue({ data, error: null, traceId: 't' });
    await checkPendingInvitations();
    return jest.mocked(showAlert).mock.calls.length;
  };
  expect(await reports('2026-01-15T10:00:00')).toBe(1);
  expect(await reports('2026-01-15T10:00:00')).toBe(1);
  expect(await reports('2026-01-15T10:05:00')).toBe(2);
});

test('an invitation waits for the end of a web form, and its push leads back to it', async () => {
  jest.useFakeTimers();
  const response = { data: [{ quest_id: 'a' }], error: null, traceId: 't' };
  const lookUp = jest.mocked(getActiveInvitations).mockClear().mockResolvedValue(response);
  jest.mocked(getOfferedQuest).mockResolvedValue(order('a'));
  let view = 'QuestScreen';
  const dispatch = jest.fn();
  setTopLevelNavigator({ dispatch, getCurrentRoute: () => ({ name: view }) });
  const { context, checkPendingInvitations, onPush } = openList(() => view === 'QuestsScreen');
  await checkPendingInvitations();
  onPush();
  await jest.advanceTimersByTimeAsync(20_000);
  expect(lookUp).not.toHaveBeenCalled();

  view = 'QuestsScreen';
  await jest.advanceTimersByTimeAsync(6000);
  expect(lookUp).toHaveBeenCalledTimes(1);
  expect(context.get().popupQuest?.id).toBe('a');
  expect(dispatch).not.toHaveBeenCalled();

  view = 'NoticesScreen';
  onPush();
  expect(dispatch.mock.lastCall?.[0].payload.name).toBe('QuestsScreen');
});
