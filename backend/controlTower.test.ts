/** @jest-environment-options {"customExportConditions": ["node"]} */
import { Socket, type Channel } from 'phoenix';
import { WebSocket } from 'ws';
import { startBackend, type Backend } from './server';
import { sendRequest, logIn, type LoggedIn } from './testing';
import { addBatch } from './world/orderBuilder';

const ana = '+525510000001';
const romaStore = 2;

let backend: Backend;
let worker: LoggedIn;
let socket: Socket;
// The tests share one backend, worker and socket, so check-ins and invitations carry over from one
// to the next. Login comes before `connect`, which needs both the token and the user id.
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  worker = await logIn(backend, ana);
  socket = connect(worker.auth.replace('Bearer ', ''));
});
// The socket goes first, because phoenix would try to reconnect if the server closed under it.
afterAll(async () => {
  socket.disconnect();
  await backend.close();
});

const connect = (token: string) => {
  const address = `${backend.url.replace('http', 'ws')}/api/control-tower/socket`;
  const params = { userId: worker.userId, token };
  const opened = new Socket(address, { params, transport: WebSocket, logger: () => {} });
  opened.connect();
  return opened;
};

/**
 * Turns a phoenix push into a promise. A timeout rejects as well, so a server that stays silent
 * fails the test with a cause.
 */
const replyTo = (push: ReturnType<Channel['push']>) =>
  new Promise<Record<string, unknown>>((resolve, reject) => {
    push.receive('ok', resolve).receive('error', reject).receive('timeout', reject);
  });

/**
 * Fills in the worker and store; `body` comes last, so it can add fields or override these.
 */
const postToTower = (path: string, body: object = {}) =>
  sendRequest(backend, 'POST', `/api/control-tower/api/${path}`, {
    auth: worker.auth,
    body: { userId: worker.userId, storeId: romaStore, ...body },
  });

const dev = (name: string, body: object = {}) =>
  sendRequest(backend, 'POST', `/dev/${name}`, { body: { phone: ana, ...body } });

const invitations = async () =>
  (
    await sendRequest<{ quest_id: string }[]>(
      backend,
      'GET',
      `/api/control-tower/api/user/list-active-invitations/${worker.userId}`,
      { auth: worker.auth },
    )
  ).body.map(({ quest_id }) => quest_id);

/**
 * Resolves only after the server has confirmed the join. Joining the same topic again on this
 * socket makes phoenix leave the earlier channel, so a test should listen on the one it has just
 * received.
 */
const join = async () => {
  const params = { userId: worker.userId, storeId: romaStore, locale: 'es' };
  const channel = socket.channel(`user:${worker.userId}`, params);
  await replyTo(channel.join());
  return channel;
};

test('a joined worker gets channel events for an invitation and its reservation', async () => {
  expect((await postToTower('checkin-info')).status).toBe(404);
  expect((await postToTower('checkin')).status).toBe(200);
  expect((await postToTower('checkin-info')).body.checkinId).toBeTruthy();

  const channel = await join();
  // Call it before the request that triggers the event: the event may arrive before the HTTP
  // response, and phoenix does not replay it to late listeners.
  const heard = (event: string) => new Promise((resolve) => channel.on(event, resolve));
  const invited = heard('new_task_assignment');
  await dev('invite');
  const questId = '2-order-501';
  expect(await invited).toEqual({ questId, userId: worker.userId });
  expect(await invitations()).toEqual([questId]);

  const reserved = heard('quest_reserved');
  await postToTower('invitations/accept', { questId, metadata: { reason: '' } });
  expect(await reserved).toEqual({ questId, storeId: romaStore, userId: worker.userId });

  await sendRequest(backend, 'POST', `/task-reservations/quests/${questId}`, {
    auth: worker.auth,
    body: { userId: worker.userId, action: 'START' },
  });
  // The started task blocks the checkout with 409; once the task is finished, the same request
  // succeeds.
  expect((await postToTower('checkout')).status).toBe(409);
  await dev('finish-task', { questId });
  expect((await postToTower('checkout')).status).toBe(200);
});

test('expired invitations count as ignored until the worker responds to one', async () => {
  await postToTower('checkin');
  const channel = await join();
  const ignored = async () => (await replyTo(channel.push('get_user_info', {}))).reject_count;
  const questId = '2-order-502';
  // Already expired when created, so it counts at once. The next one has five seconds left and
  // counts only after its timeout is reported, which takes the total from 1 to 2.
  await dev('invite', { questId, secondsLeft: -1 });
  await dev('invite', { questId, secondsLeft: 5 });
  expect(await ignored()).toBe(1);
  await postToTower('invitations/timeout', { questId });
  expect(await ignored()).toBe(2);
  expect(await invitations()).toEqual([]);
  const late = await postToTower('invitations/accept', { questId });
  expect([late.status, late.body]).toEqual([404, { error: ':not_found' }]);

  await dev('invite', { questId });
  await postToTower('invitations/reject', { questId });
  // A rejection is a response, so the count drops from 2 to 0 instead of rising to 3.
  expect(await ignored()).toBe(0);
});

test('a batch can be fetched, however long its reference is', async () => {
  const orders = Array.from({ length: 20 }, (_, index) => `2-order-${600 + index}`);
  // Twenty ids of 11 characters, their commas and the 7-character prefix make a path segment of
  // 247 characters.
  const batchId = ['BTCH600', ...orders].join(',');
  Object.assign(backend.world.tasks.getOrThrow('2-order-503'), { batching: { batchId } });
  const path = `/api/control-tower/api/quests/${batchId}?userId=${worker.userId}`;
  const { body } = await sendRequest(backend, 'GET', path, { auth: worker.auth });
  expect(body.data).toMatchObject({ id: batchId });
});

test.each(['assign', 'invite'])('dev/%s offers the whole batch of an order', async (action) => {
  const [first, second] = addBatch(backend.world, [{}, {}]);
  const channel = await join();
  // Either event settles the promise, so the same test serves both actions. The request names the
  // second order, yet the event must carry the reference of the batch.
  const heard = new Promise((resolve) => {
    channel.on('auto_task_assignment', resolve);
    channel.on('new_task_assignment', resolve);
  });
  await dev(action, { questId: second?.id });
  expect(await heard).toMatchObject({ questId: first?.batching?.batchId });
});

test('a socket without a valid token is rejected', async () => {
  // The error listener can be added after `connect` returns, because the connection fails
  // asynchronously. The final disconnect stops phoenix from retrying with the stale token.
  const refused = connect('stale');
  const failed = new Promise((resolve) => refused.onError(resolve));
  await failed;
  expect(refused.isConnected()).toBe(false);
  refused.disconnect();
});
