import { constants, createPrivateKey, createPublicKey, publicEncrypt } from 'node:crypto';
import { join } from 'node:path';
import { type Page } from '@playwright/test';
import { sendPush } from '../backend/routes/push';
import { sendMessage, workerByPhone } from '../backend/world/world';
import { linkKey } from '../scripts/linkKey.mjs';
import { stateOf } from './appState';
import { type Backend, expect, test } from './harness';
import { ana, anaId, logIn } from './steps';

const tabs = (page: Page) => page.getByRole('tab');
const loginPage = (page: Page) => page.getByTestId('onboardingScreen-phoneNumberInput');

/** Makes every token of the worker stale; `refused`: also those that would renew it. */
function expireLogin({ world }: Backend, phone: string, refused = false) {
  world.sessions.expire(workerByPhone(world, phone)?.profile.userId, refused);
}

/** The tabs can stand before the app listens. */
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

test('a link that is still looking for its task at the logout leads nobody back', async ({
  app,
  backend,
}) => {
  await logIn({ app, backend });
  await expect(tabs(app)).toHaveCount(5);
  let answer = () => {};
  const held = new Promise<void>((resolve) => (answer = resolve));
  await app.route('**/quests/graphql', async (route) => {
    if (route.request().postData()?.includes('getQuest(')) await held;
    await route.continue();
  });
  const asked = app.waitForRequest((request) => !!request.postData()?.includes('getQuest('));
  await pushTo(backend, { additionalData: { app_url: 'quorvi://task/1-shelf' } });
  const search = await asked;

  await app.getByRole('tab', { name: 'Perfil' }).click();
  await app.getByText('Cerrar sesión').click();
  await expect(loginPage(app)).toBeVisible();
  answer();
  expect((await search.response())?.ok()).toBe(true);
  await logIn({ app, backend });
  await expect(app.getByText('Reservar').first()).toBeVisible();
});

/** As the platform writes a task's reference that only the app may read. */
function encrypted(reference: string): string {
  const own = createPrivateKey({
    key: Buffer.from(linkKey(join(__dirname, '..')), 'base64'),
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

test('a login that ran out is renewed, and one that was refused ends at the login', async ({
  app,
  backend,
}) => {
  await logIn({ app, backend });
  await expect(tabs(app)).toHaveCount(5);

  expireLogin(backend, ana);
  await app.reload();
  await expect(tabs(app)).toHaveCount(5);

  expireLogin(backend, ana, true);
  backend.world.outages.push({ path: '/auth/oauth/token', answer: 503, times: 1 });
  await app.reload();
  // The platform is out of order: that logs nobody out, and the worker can try again.
  await app.getByText('OK', { exact: true }).click();
  await expect(loginPage(app)).toBeVisible();
});

test('a network that is lost right after the login brings the record when it is back', async ({
  app,
  backend,
  context,
}) => {
  let asked = 0;
  let isLost = false;
  await app.route('**/users/me', async (route) => {
    asked += 1;
    // The first answers the login itself, the second fills the session.
    if (asked !== 2) return route.continue();
    await context.setOffline(true);
    await route.abort();
    isLost = true;
  });
  await logIn({ app, backend });
  await expect.poll(() => isLost).toBe(true);
  await context.setOffline(false);
  await expect(app.getByText('$ 1,250.5')).toBeVisible();
});

test('a push may do at once what any other link has to ask for', async ({ app, backend }) => {
  await logIn({ app, backend });
  await expect(tabs(app)).toHaveCount(5);
  const launchURL = 'quorvi://geolocation_fallback';
  const fallback = async () => (await stateOf(app)).user.geolocationFallback;

  await app.goto(`${backend.url}/?link=${launchURL}`);
  await app.getByRole('alertdialog').getByText('Cancelar').click();
  expect(await fallback()).toEqual({});

  await pushTo(backend, { title: 'Hola', body: 'Ya puedes entregar', launchURL });
  await expect.poll(fallback).toMatch(/^\d+$/);
});

test('messages still come after the connection was lost and the token ran out', async ({
  app,
  backend,
}) => {
  await logIn({ app, backend });
  const { world } = backend;
  const isListening = () => [...world.connections].some((line) => line.has(`users:${anaId}`));
  await expect.poll(isListening).toBe(true);

  expireLogin(backend, ana);
  await app.request.post(`${backend.url}/dev/sockets`, { data: { down: false } });
  await expect.poll(isListening).toBe(false);
  await expect.poll(isListening, { timeout: 20_000 }).toBe(true);

  sendMessage(world, anaId, { uuid: 'm1', origin: 'chat', event: 'CONVERSATION_UPDATED' });
  await expect.poll(async () => (await stateOf(app)).comms.messages).toHaveLength(1);
  await expect.poll(() => world.messages[0]?.acknowledged).toBe(true);
});
