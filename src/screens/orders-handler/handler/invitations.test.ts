import { type Quest } from '@/model/Quest';
import { noopSessionFunctions, initialSession } from '@/services/session';
import { type TaskListHost } from '../shared/types';
import { getActiveInvitations, getOffered } from './controlTower';
import { createDesk } from './desk';
import { createInvitations } from './invitations';

jest.mock('@/services/device/time', () => ({ syncNetworkTime: async () => {} }));
jest.mock('@/services/storage/storedJson', () => ({ readJson: async () => undefined }));
jest.mock('./controlTower', () => ({
  getRoom: async () => 'store:2',
  checkSummary: async () => {},
  getActiveInvitations: jest.fn(),
  getOffered: jest.fn(),
}));

test('an offered order is asked for again after a bad moment of the network', async () => {
  jest.useFakeTimers();
  const answer = { data: [{ quest_id: 'a' }], error: null, traceId: 't' };
  const failure = { data: null, error: { statusCode: 0 }, traceId: 't' } as never;
  jest.mocked(getActiveInvitations).mockResolvedValue(answer).mockResolvedValueOnce(failure);
  const quest: Quest = { id: 'a', type: 'SHOPPER', status: 'OPEN' };
  jest.mocked(getOffered).mockResolvedValue(quest).mockResolvedValueOnce(null);

  const list = { params: () => ({ store: { id: 2 } }), isFocused: () => true };
  const session = { ...initialSession, ...noopSessionFunctions };
  const desk = createDesk(list as unknown as TaskListHost, () => session);
  const { checkPendingInvitations } = createInvitations(desk, {
    notifyPopup: () => {},
    stopSound: () => {},
  });
  await checkPendingInvitations();
  expect(desk.get().popupQuest).toBeNull();
  await jest.advanceTimersByTimeAsync(12_000);
  expect(desk.get().popupQuest).toEqual(quest);
});
