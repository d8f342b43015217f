import { type Quest } from '@/model/Quest';
import { noopSessionFunctions, initialSession } from '@/services/session';
import { type TaskListHost } from '../shared/types';
import { createHandlerContext } from './context';
import { getActiveInvitations, getOfferedQuest } from './controlTower';
import { createInvitations } from './invitations';

jest.mock('@/services/device/time', () => ({ syncNetworkTime: async () => {} }));
jest.mock('@/services/storage/storedJson', () => ({ readJson: async () => undefined }));
jest.mock('./controlTower', () => ({
  getRoom: async () => 'store:2',
  checkSummary: async () => {},
  getActiveInvitations: jest.fn(),
  getOfferedQuest: jest.fn(),
}));

test('retries the invitation lookup after a network error', async () => {
  jest.useFakeTimers();
  const response = { data: [{ quest_id: 'a' }], error: null, traceId: 't' };
  const failure = { data: null, error: { statusCode: 0 }, traceId: 't' } as never;
  jest.mocked(getActiveInvitations).mockResolvedValue(response).mockResolvedValueOnce(failure);
  const quest: Quest = { id: 'a', type: 'SHOPPER', status: 'OPEN' };
  jest.mocked(getOfferedQuest).mockResolvedValue(quest).mockResolvedValueOnce(null);

  const list = { params: () => ({ store: { id: 2 } }), isFocused: () => true };
  const session = { ...initialSession, ...noopSessionFunctions };
  const context = createHandlerContext(list as unknown as TaskListHost, () => session);
  const { checkPendingInvitations } = createInvitations(context, {
    notifyPopup: () => {},
    stopSound: () => {},
  });
  await checkPendingInvitations();
  expect(context.get().popupQuest).toBeNull();
  await jest.advanceTimersByTimeAsync(12_000);
  expect(context.get().popupQuest).toEqual(quest);
});
