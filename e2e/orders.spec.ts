import { type Page } from '@playwright/test';
import { assign, invite, nextOrder } from '../backend/world/offers';
import { emit, type World } from '../backend/world/world';
import { expect, test } from './harness';
import { ana, anaId, logIn, type Scene } from './steps';

const roma = { latitude: 19.4187, longitude: -99.1608 };

test.use({ geolocation: { ...roma, accuracy: 10 } });

const byId = (app: Page, id: string) => app.getByTestId(`orderHandler-${id}`);
const connected = (app: Page) => app.getByText('Conectado', { exact: true });
const toggle = (app: Page) => app.getByRole('switch');
const receipt = (app: Page) => byId(app, 'registrationCode');

/** The browser's position of before the restart is too old to count. */
const lookAround = (app: Page) =>
  app.context().setGeolocation({ ...roma, accuracy: 5 + Math.random() });

async function openRoma({ app, backend }: Scene) {
  await logIn({ app, backend });
  // The stores around the worker are there once their cluster is.
  await app.getByText(/Condesa/).waitFor();
  await app.getByText('LISTA', { exact: true }).click();
  await app.getByText('Roma', { exact: true }).click();
}

/** Ends on the list that the app opens by itself after the restart. */
async function checkIn(scene: Scene) {
  await openRoma(scene);
  await byId(scene.app, 'carouselCheckIn').last().click();
  await expect(receipt(scene.app)).toHaveText(/^[0-9A-F]{12}$/);
  await byId(scene.app, 'buttonMap').click();
  await expect(connected(scene.app)).toBeVisible({ timeout: 30_000 });
  await isListening(scene.backend.world);
}

const isListening = (world: World) =>
  expect.poll(() => [...world.connections].some((line) => line.has(`user:${anaId}`))).toBe(true);

function offer(world: World, secondsLeft: number): string {
  const order = nextOrder(world, anaId);
  if (!order) throw new Error('No order is left at the store');
  invite(world, anaId, order, secondsLeft);
  return order;
}

test('orders are offered from check-in to check-out', async ({ app, backend }) => {
  const { world } = backend;
  // This phone's clock is ten minutes fast: by it every offer has lapsed.
  await app.clock.install({ time: Date.now() + 600_000 });
  await checkIn({ app, backend });

  offer(world, 5);
  await expect(app.getByText('¡Orden perdida!')).toBeVisible();
  await byId(app, 'buttonTarted').click();
  await app.getByText('No la vi').click();
  await byId(app, 'modalOptionButton').click();
  await expect
    .poll(() => world.controlTower.invitations[0]?.metadata)
    .toMatchObject({ reason: 'No la vi', location: roma });

  const order = offer(world, 60);
  await expect(byId(app, 'disappearsIn')).toBeVisible();
  await byId(app, 'buttonTarted').click();
  await expect.poll(() => world.tasks.find(order)?.status).toBe('IN_PROGRESS');
  await app.goto(backend.url);

  await toggle(app).click();
  await byId(app, 'buttonCheckout').click();
  await byId(app, 'buttonConfirm').click();
  expect(world.controlTower.checkins.has(anaId)).toBe(true);

  world.tasks.finish(order, 'APPROVED');
  world.outages.push({ path: '/control-tower/api/checkout', answer: 503, times: 1 });
  await lookAround(app);
  await toggle(app).click();
  await byId(app, 'buttonCheckout').click();
  await app.getByRole('alertdialog').getByRole('button').click();
  await expect(connected(app)).toBeVisible();

  await toggle(app).click();
  await byId(app, 'buttonCheckout').click();
  await expect(receipt(app)).toBeVisible();
  expect(world.controlTower.checkins.has(anaId)).toBe(false);
  await byId(app, 'buttonMap').click();
  await expect(app.getByText('LISTA', { exact: true })).toBeVisible();
});

test('an order that is given without asking shows over whatever is open', async ({
  app,
  backend,
}) => {
  const { world } = backend;
  await checkIn({ app, backend });
  await app.getByRole('tab', { name: 'Perfil' }).click();

  const order = nextOrder(world, anaId) ?? '';
  assign(world, anaId, order);
  await app.getByText('INICIAR').click();
  await expect.poll(() => world.tasks.find(order)?.status).toBe('IN_PROGRESS');
});

test('a refused check-in leaves nothing behind and can be tried again', async ({
  app,
  backend,
}) => {
  backend.world.outages.push({ path: '/control-tower/api/checkin', answer: 503, times: 1 });
  await openRoma({ app, backend });
  await byId(app, 'carouselCheckIn').last().click();
  await expect(app.getByRole('alertdialog')).toContainText('TraceId: ');
  await app.getByRole('alertdialog').getByRole('button').click();

  await byId(app, 'carouselCheckIn').last().click();
  await expect(receipt(app)).toBeVisible();
});

test('who is far from the store is told so', async ({ app, backend }) => {
  await openRoma({ app, backend });
  await app.context().setGeolocation({ latitude: 19.4326, longitude: -99.1332 });
  await byId(app, 'carouselCheckIn').last().click();
  await app.getByText('ENTENDIDO').click();
  expect(backend.world.controlTower.checkins.size).toBe(0);
});

test('a check-in that the server has ended can begin anew', async ({ app, backend }) => {
  const { world } = backend;
  await checkIn({ app, backend });
  world.controlTower.checkins.delete(anaId);
  emit(world, anaId, 'consecutive_timeout', { userId: anaId });

  await expect(app.getByText('¿Sigues ahí?')).toBeVisible({ timeout: 30_000 });
  await lookAround(app);
  await app.getByText('CHECKIN', { exact: true }).click();
  await expect(receipt(app)).toBeVisible();
  expect(world.controlTower.checkins.has(anaId)).toBe(true);
});

test('one check-in serves a whole cluster of stores', async ({ app, backend }) => {
  const { world } = backend;
  await logIn({ app, backend });
  await app.getByText(/Condesa/).click();
  await expect(app.getByText('Kiosco 24 Condesa')).toBeVisible();
  await byId(app, 'carouselCheckIn').last().click();
  await expect(byId(app, 'store')).toHaveText('Condesa');
  await byId(app, 'buttonMap').click();

  await expect(connected(app)).toBeVisible({ timeout: 30_000 });
  await isListening(world);
  const order = offer(world, 60);
  await byId(app, 'buttonTarted').click();
  await expect.poll(() => world.tasks.find(order)?.status).toBe('IN_PROGRESS');
});

test('an offered order shows over whatever is open, and is found without the channel', async ({
  app,
  backend,
}) => {
  const { world } = backend;
  await checkIn({ app, backend });
  await app.getByRole('tab', { name: 'Perfil' }).click();

  const order = offer(world, 60);
  await expect(byId(app, 'disappearsIn')).toBeVisible();
  await app.request.post(`${backend.url}/dev/sockets`, { data: { down: true } });
  await byId(app, 'buttonTarted').click();
  await app.getByText('Iniciar picking').click();
  await expect.poll(() => world.tasks.find(order)?.status).toBe('IN_PROGRESS');
});

test('who looks at another store meanwhile is still called for an order', async ({
  app,
  backend,
}) => {
  const { world } = backend;
  await checkIn({ app, backend });
  const lookElsewhere = async () => {
    const additionalData = { app_url: 'quorvi://task/1-audit' };
    const data = { phone: ana, title: 'Auditoría', additionalData };
    await app.request.post(`${backend.url}/dev/push`, { data });
    await expect(app.getByText('1-audit')).toBeVisible();
  };
  await lookElsewhere();
  await app.getByTestId('common-backButton').last().click();
  await expect(app.getByText('1-audit')).toBeHidden();
  await expect(connected(app)).toBeVisible();

  await lookElsewhere();
  const order = offer(world, 60);
  await byId(app, 'buttonTarted').click();
  await expect.poll(() => world.tasks.find(order)?.status).toBe('IN_PROGRESS');
  await app.getByTestId('common-backButton').last().click();
  await expect(connected(app)).toBeVisible();
});

test('who ignored too many orders can still finish the one in hand', async ({ app, backend }) => {
  const { world } = backend;
  await checkIn({ app, backend });
  const order = offer(world, 60);
  await byId(app, 'buttonTarted').click();
  await expect.poll(() => world.tasks.find(order)?.status).toBe('IN_PROGRESS');
  for (let ignored = 0; ignored < 3; ignored += 1) world.controlTower.invite(anaId, order, -1);
  await app.getByTestId('common-backButton').last().click();
  await expect(app.getByText(/^Ignoraste 3 tareas/)).toBeVisible();
  await expect(app.getByText('Continuar', { exact: true })).toBeVisible();

  world.tasks.finish(order, 'APPROVED');
  await app.reload();
  await expect(app.getByText('3 tareas ignoradas')).toBeVisible({ timeout: 30_000 });
  await expect(toggle(app)).toBeVisible();
});

test('an order whose delivery could not be settled is offered again', async ({ app, backend }) => {
  const { world } = backend;
  await checkIn({ app, backend });
  const order = world.tasks.getOrThrow(nextOrder(world, anaId) ?? '');
  Object.assign(order.pickingAndDelivery ?? {}, { splittedFlow: true });
  Object.assign(order.meta?.brand ?? {}, { splitHybrid: true });
  world.outages.push({ path: 'transform/split', answer: 503, times: 1 });

  offer(world, 60);
  await byId(app, 'buttonTarted').click();
  await app.getByText('Si, realizaré el envío').click();
  await app.getByRole('alertdialog').getByRole('button').click();
  await expect(byId(app, 'disappearsIn')).toBeVisible({ timeout: 15_000 });
});
