import { constants, createPrivateKey, createPublicKey, publicEncrypt } from 'node:crypto';
import { join } from 'node:path';
import { type Page } from '@playwright/test';
import { sendPush } from '../../backend/routes/vendors/push';
import { sendMessage, workerByPhone } from '../../backend/world/world';
import { linkKey } from '../../scripts/linkKey.mjs';
import { stateOf } from '../appState';
import { type Backend, expect, test } from '../harness';
import { ana, anaId, logIn, press, pressMenu, waitForChannel } from '../steps';

const tabs = (page: Page) => page.getByRole('tab');
const loginPage = (page: Page) => page.getByTestId('onboardingScreen-phoneNumberInput');

/** Expires the worker's access tokens; with `refused`, the refresh tokens too. */
function expireLogin({ world }: Backend, phone: string, refused = false) {
  world.sessions.expire(workerByPhone(world, phone)?.profile.userId, refused);
}

/** Retries: the tabs can render before the app has subscribed to pushes. */
const pushTo = ({ world }: Backend, notification: object) =>
  expect.poll(() => sendPush(world, ana, { ...notification })).toBe(true);

test('a link that arrives before the login opens its screen after it', async ({
  page,
  backend,
}) => {
  await page.goto(`${backend.url}/?link=quorvi://wallet`);
  await logIn({ app: page, backend });
  await expect(page.getByRole('tab', { selected: true })).toHaveText(/Mi Dinero/);
});

test('a link whose task is still loading at logout waits for the next login', async ({
  app,
  backend,
  start,
}) => {
  await start();
  await expect(tabs(app)).toHaveCount(5);
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await app.route('**/quests/graphql', async (route) => {
    if (route.request().postData()?.includes('getQuest(')) await held;
    await route.continue();
  });
  const requested = app.waitForRequest((request) => !!request.postData()?.includes('getQuest('));
  await pushTo(backend, { additionalData: { app_url: 'quorvi://task/1-shelf' } });
  await press(app, 'VER TAREA');
  const search = await requested;

  await app.getByRole('tab', { name: 'Perfil' }).click();
  await pressMenu(app, 'closeSession');
  await expect(loginPage(app)).toBeVisible();
  release();
  expect((await search.response())?.ok()).toBe(true);
  await logIn({ app, backend });
  await expect(app.getByText('Reservar').first()).toBeVisible();
});

/** Encrypts a task reference with the app's public key, as the platform does. */
function encrypted(reference: string): string {
  const own = createPrivateKey({
    key: Buffer.from(linkKey(join(__dirname, '../..')), 'base64'),
    format: 'der',
    type: 'pkcs1',
  });
  const key = { key: createPublicKey(own), padding: constants.RSA_PKCS1_PADDING };
  return publicEncrypt(key, Buffer.from(reference)).toString('base64');
}

test('an encrypted link opens its task', async ({ page, backend }) => {
  const link = `quorvi://task/${encrypted('1-shelf')}`;
  await page.goto(`${backend.url}/?link=${encodeURIComponent(link)}`);
  await logIn({ app: page, backend });
  await expect(page.getByText('Centro').first()).toBeVisible();
  await expect(page.getByText('Reservar').first()).toBeVisible();
});

test('an expired token is refreshed, and a refused refresh logs out', async ({
  app,
  backend,
  start,
}) => {
  await start();
  await expect(tabs(app)).toHaveCount(5);

  expireLogin(backend, ana);
  await app.reload();
  await expect(tabs(app)).toHaveCount(5);

  expireLogin(backend, ana, true);
  backend.world.outages.push({ path: '/auth/oauth/token', answer: 503, times: 1 });
  await app.reload();
  // A server error logs nobody out: the worker can retry.
  await app.getByText('OK', { exact: true }).click();
  await expect(loginPage(app)).toBeVisible();
});

test('the profile loads once the network that was lost at login is back', async ({
  app,
  backend,
  context,
}) => {
  let requests = 0;
  let isLost = false;
  await app.route('**/users/me', async (route) => {
    requests += 1;
    // The first request belongs to the login, the second fills the session.
    if (requests !== 2) return route.continue();
    await context.setOffline(true);
    await route.abort();
    isLost = true;
  });
  await logIn({ app, backend });
  await expect.poll(() => isLost).toBe(true);
  await context.setOffline(false);
  await expect(app.getByText('$ 1,250.5')).toBeVisible();
});

test('a privileged link needs a confirmation, unless a push brings it', async ({
  app,
  backend,
  start,
}) => {
  await start();
  await expect(tabs(app)).toHaveCount(5);
  const launchURL = 'quorvi://geolocation_fallback';
  const fallback = async () => (await stateOf(app)).user.geolocationFallback;

  await app.goto(`${backend.url}/?link=${launchURL}`);
  await app.getByRole('alertdialog').getByText('Cancelar').click();
  expect(await fallback()).toEqual({});

  await pushTo(backend, { title: 'Hola', body: 'Ya puedes entregar', launchURL });
  await expect.poll(fallback).toMatch(/^\d+$/);
});

test('messages still arrive after the socket dropped and the token expired', async ({
  app,
  backend,
  start,
}) => {
  await start();
  const { world } = backend;
  const isListening = () => [...world.connections].some((socket) => socket.has(`users:${anaId}`));
  await waitForChannel(backend, `users:${anaId}`);

  expireLogin(backend, ana);
  await app.request.post(`${backend.url}/dev/sockets`, { data: { down: false } });
  await expect.poll(isListening).toBe(false);
  await waitForChannel(backend, `users:${anaId}`);

  sendMessage(world, anaId, { uuid: 'm1', origin: 'chat', event: 'CONVERSATION_UPDATED' });
  await expect.poll(async () => (await stateOf(app)).comms.messages).toHaveLength(1);
  await expect.poll(() => world.messages[0]?.acknowledged).toBe(true);
});
