/** @jest-environment node */
import { waitFor } from '@testing-library/react-native';
import { Socket } from 'phoenix';
import { WebSocket } from 'ws';
import { showAlert } from '@/platform/alert';
import { pause } from '@/platform/pause';
import { type Session } from '@/services/session';
import { type Backend, startBackend } from '../../../backend/server';
import { ask, logIn } from '../../../backend/testing';
import { invite } from '../../../backend/world/offers';
import type * as CreateModule from './createOrdersHandler';
import { type TaskListHost } from './types';

const mockPosition = { latitude: 19.4187, longitude: -99.1608 };
let mockIsLost = false;
let mockIsOn = true;
jest.mock('@/platform/restart', () => ({ restartApp: jest.fn() }));
jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/location', () => ({
  location: {
    isEnabled: async () => mockIsOn,
    requestPermission: async () => {},
    getFix: () =>
      mockIsLost
        ? new Promise(() => {})
        : Promise.resolve({ coords: mockPosition, mock: false, timestamp: Date.now() }),
  },
}));

const roma = { id: 2, name: 'Roma' };
const fetchQuests = jest.fn(async () => {});
const navigate = jest.fn();
let isFocused = true;
let backend: Backend;
let session: Session;
let createOrdersHandler: typeof CreateModule.createOrdersHandler;

beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  Object.assign(globalThis, { location: { origin: backend.url } });
  const { setOAuthToken } = await import('@/services/storage');
  const { setTopLevelNavigator } = await import('@/services/navigation');
  const { idleFunctions, initialSession } = await import('@/services/session');
  ({ createOrdersHandler } = await import('./createOrdersHandler'));

  setTopLevelNavigator({ dispatch: navigate });
  const { auth, userId } = await logIn(backend, '+525510000001');
  const token = auth.replace('Bearer ', '');
  setOAuthToken({ access_token: token });
  const address = `${backend.url.replace('http', 'ws')}/api/control-tower/socket`;
  const soon = () => 50;
  const socket = new Socket(address, {
    params: { userId, token },
    transport: WebSocket,
    reconnectAfterMs: soon,
    rejoinAfterMs: soon,
  });
  session = {
    ...initialSession,
    ...idleFunctions,
    userId,
    socket,
    hasInternet: true,
    userTypeData: { meta: { supportOrdersHandler: true } },
    joinWebSocketChannel: async ({ id }) => {
      const channel = socket.channel(`user:${userId}`, { userId, storeId: id });
      session = { ...session, channel };
      return channel;
    },
  };
  // Everything is loaded here, which takes its time on a fresh clone.
}, 30_000);
afterAll(async () => {
  session.socket?.disconnect();
  await backend.close();
});

const list = (): TaskListHost => ({
  params: () => ({ store: roma, userId: session.userId, userTypeId: 1, location: mockPosition }),
  isFocused: () => isFocused,
  ignoreLocation: () => false,
  quests: () => [],
  fetchQuests,
  hasFailed: () => false,
  questActionHandler: async () => {},
  goToBatchForm: () => {},
  setFullScreenLoading: () => {},
  stopLoading: () => {},
  isSplitHybrid: async () => false,
  askDelivery: () => {},
});

const isListening = () =>
  [...backend.world.connections].some((line) => line.has(`user:${session.userId}`));

/** The list of a store where the worker is checked in, listening to the control tower. */
async function openList() {
  const { updateCheckinRecords } = await import('@/services/checkin');
  backend.world.controlTower.checkIn(session.userId, { storeId: roma.id });
  await updateCheckinRecords({ store: roma, userId: session.userId, ordersHandler: true });
  const handler = createOrdersHandler(list(), () => session);
  const close = handler.open();
  await handler.showCrossCheckinLayout();
  await waitFor(() => expect(handler.getState().wsUserMeta).toBeTruthy());
  return { handler, close };
}

const offer = (questId: string) => invite(backend.world, session.userId, questId, 60);
const answers = () => backend.world.controlTower.invitations.map(({ state }) => state);
const patient = { timeout: 4000 };

beforeEach(() => {
  isFocused = true;
  mockIsLost = false;
  mockIsOn = true;
  jest.mocked(showAlert).mockClear();
  navigate.mockClear();
  fetchQuests.mockClear();
  backend.world.controlTower.invitations.length = 0;
});

test('a check-in takes nothing over from an earlier one elsewhere', async () => {
  const { storage } = await import('@/services/storage');
  await storage.set('CHECKIN_ID', '"earlier"');
  await storage.set('USER_IN_GEOFENCE', '0');
  const handler = createOrdersHandler(list(), () => session);
  const close = handler.open();
  handler.showCheckInPopup();
  await waitFor(() => expect(navigate).toHaveBeenCalled(), patient);
  expect(navigate.mock.lastCall?.[0].payload.name).toBe('CheckinSuccess');
  expect(await storage.get('CHECKIN_ID')).toBe('');
  await handler.validateCheckinState();
  expect(handler.getState().userFarFromStore).toBe(false);
  close();
});

test('two orders at once are offered one after the other, and each is answered once', async () => {
  const { handler, close } = await openList();
  const offered = () => handler.getState().popupQuest?.id;
  offer('2-order-501');
  offer('2-order-502');
  await waitFor(() => expect(offered()).toBe('2-order-501'), patient);

  const first = handler.getState().popupQuest;
  if (!first) throw new Error('Nothing is offered');
  handler.invitations.chooseRejectOption(first);
  const { onChooseOption } = navigate.mock.lastCall?.[0].payload.params;
  onChooseOption('Other');
  handler.invitations.chooseTimeoutOption(first);
  await waitFor(() => expect(offered()).toBe('2-order-502'), patient);
  expect(answers()).toEqual(['rejected', 'offered']);
  expect(
    backend.world.asked.filter(({ path }) => path.includes('/invitations/accept')),
  ).toHaveLength(0);
  close();
});

test('a list that had lost its connection loads what was reserved meanwhile', async () => {
  const { close } = await openList();
  expect(fetchQuests).not.toHaveBeenCalled();
  await ask(backend, 'POST', '/dev/sockets');
  await waitFor(() => expect(fetchQuests).toHaveBeenCalled(), patient);
  close();
});

test('a list that comes back into view listens on when the one over it goes', async () => {
  const under = await openList();
  const over = await openList();
  const { wsUserMeta } = under.handler.getState();
  await under.handler.showCrossCheckinLayout();
  await waitFor(() => expect(under.handler.getState().wsUserMeta).not.toBe(wsUserMeta));
  over.close();
  await ask(backend, 'POST', '/dev/sockets');
  await waitFor(() => expect(isListening()).toBe(true), patient);
  under.close();
  await waitFor(() => expect(isListening()).toBe(false));
});

test('an order waits until a check-out is called off', async () => {
  const { handler, close } = await openList();
  mockIsLost = true;
  handler.checkout();
  offer('2-order-503');
  await pause(1000);
  expect(handler.getState().popupQuest).toBeNull();
  handler.closeCheckinPopup();
  await waitFor(() => expect(handler.getState().popupQuest?.id).toBe('2-order-503'), patient);
  close();
});

test('without location services a check-out says so, and can be tried again', async () => {
  const { handler, close } = await openList();
  handler.applySwitches({ requireCheckout: true });
  mockIsOn = false;
  handler.checkout();
  await waitFor(() => expect(showAlert).toHaveBeenCalled());
  expect(handler.getState()).toMatchObject({ checkinStep: null, isFarNoticeShown: false });
  close();
});

test('the list does not wait for a control tower that is slow to answer', async () => {
  const { handler, close } = await openList();
  backend.world.outages.push({ path: 'checkin-info', answer: 'hang', times: 1 });
  let isValidated = false;
  void handler.validateCheckinState().then(() => {
    isValidated = true;
  });
  await waitFor(() => expect(isValidated).toBe(true), { timeout: 10_000 });
  close();
});

test('nobody is led back to a list that was left', async () => {
  const { close } = await openList();
  isFocused = false;
  const { controlTower } = backend.world;
  const answer = controlTower.active.bind(controlTower);
  const asked = jest.spyOn(controlTower, 'active').mockImplementationOnce((userId) => {
    close();
    return answer(userId);
  });
  offer('BTCH511,2-order-511,2-order-512');
  await waitFor(() => expect(asked).toHaveBeenCalled(), patient);
  await pause(300);
  expect(navigate).not.toHaveBeenCalled();
});
