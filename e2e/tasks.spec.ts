import { type Page } from '@playwright/test';
import { workerByPhone } from '../backend/world/world';
import { type Backend, expect, test } from './harness';
import { beatriz, button, diego, dismissAlert, doubleTap, tania } from './steps';

test('a worker in Brazil reserves a task, opens it, and cancels it', async ({
  app,
  backend,
  start,
}) => {
  await start({ worker: beatriz });
  await app.getByTestId('taskScreen-mapOrListButton').click();
  await app.getByText('Centro').click();
  const audit = () => backend.world.tasks.getOrThrow('1-audit');

  await app.getByText('Reservar').first().click();
  await expect(app.getByText(/Reservado para você até/)).toBeVisible();
  expect(audit().status).toBe('RESERVED');

  await app.getByText('Iniciar tarefa').first().click();
  await button(app, 'Fechar').click();

  await app.getByText(/^Cancelar reserva$/i).click();
  // The back button closes neither the confirmation nor the list under it.
  await app.goBack();
  await app.getByRole('button', { name: 'Sim, cancelar' }).click();
  await expect(app.getByText('Reservar').first()).toBeVisible();
  await expect(app.getByText(/Reservado para você até/)).toBeHidden();
  expect(audit()).toMatchObject({ status: 'OPEN', reservation: null });
});

async function openStore(app: Page, name: string) {
  await app.getByText('LISTA', { exact: true }).click();
  await app.getByText(name, { exact: true }).click();
}

/** An order that is listed instead of offered, and that one worker picks and another delivers. */
function listSplitOrder({ world }: Backend) {
  const order = world.tasks.getOrThrow('2-order-501');
  const { store, location, meta } = world.tasks.getOrThrow('1-audit');
  const split = { ...order.pickingAndDelivery, splittedFlow: true };
  return Object.assign(order, {
    type: 'PICKING_SHOPPER',
    byInvitation: false,
    pickingAndDelivery: split,
    meta: { ...meta, brand: { splitHybrid: true } },
    store,
    location,
  });
}

test('an order is taken once its worker knows the penalty and has said who delivers', async ({
  app,
  backend,
  start,
}) => {
  const order = listSplitOrder(backend);
  const take = async () => {
    await app.getByText('Tomar tarea').click();
    await app.getByText('Aceptar y reservar').click();
    await app.getByText('Si, realizaré el envío').click();
  };
  await start();
  await openStore(app, 'Centro');
  await app.getByTestId('questScreen-pickingTab').click();

  backend.world.outages.push({ path: 'transform/split', answer: 500, times: 1 });
  await take();
  await dismissAlert(app);
  expect(order.status).toBe('OPEN');

  await take();
  await expect(app.getByText('Iniciar picking')).toBeVisible();
  expect(order).toMatchObject({ status: 'RESERVED', pickingAndDelivery: { splittedFlow: false } });
});

test('a double tap on the penalty notice does not answer who delivers', async ({
  app,
  backend,
  start,
}) => {
  const order = listSplitOrder(backend);
  await app.clock.install();
  await start();
  await openStore(app, 'Centro');
  await app.getByTestId('questScreen-pickingTab').click();

  await app.getByText('Tomar tarea').click();
  const accept = app.getByText('Aceptar y reservar');
  const deliver = app.getByText('Si, realizaré el envío');
  await accept.click({ trial: true });
  await doubleTap(app, accept, () => deliver.waitFor());
  await deliver.click();
  await expect(app.getByText('Iniciar picking')).toBeVisible();
  expect(order.pickingAndDelivery).toMatchObject({ splittedFlow: false });
});

test.describe('in Roma, on a small phone', () => {
  test.use({
    geolocation: { latitude: 19.4187, longitude: -99.1608, accuracy: 10 },
    viewport: { width: 320, height: 568 },
  });

  test('a shift is booked from the list of a store that hands out orders', async ({
    app,
    backend,
    start,
  }) => {
    await start({ worker: diego });
    await app.getByText(/Condesa/).waitFor();
    await openStore(app, 'Roma');
    await app.getByTestId('questScreen-reservationBanner').waitFor();
    // The banner must not cover the check-in button: a trial click fails on a covered element.
    await app.getByText('Checkin', { exact: true }).click({ trial: true });
    await app.getByText('Reservar turno').click();
    await app.getByText('Reservar', { exact: true }).first().click();
    await expect(app.getByText('Cancelar reserva')).toBeVisible();
    expect(backend.world.tasks.heldBy('1002').map(({ type }) => type)).toContain('RESERVATION');
  });
});

test.describe('a trainee', () => {
  test.beforeEach(async ({ app, backend, start }) => {
    const settings = workerByPhone(backend.world, tania)?.profile.settings ?? {};
    Object.assign(settings, { trainingStatus: 'IN_STORE', trainingStoreId: 1 });
    await start({ worker: tania });
    await app.getByTestId('orderHandler-carouselCheckIn').last().waitFor();
  });

  test('checks in and starts the training task', async ({ app, backend }) => {
    await app.getByTestId('orderHandler-carouselCheckIn').last().click();
    await app.getByTestId('orderHandler-buttonMap').click();
    await app.getByText('COMENZAR').click();
    await app.getByRole('button', { name: 'Iniciar' }).waitFor();
    expect(backend.world.tasks.getOrThrow('1-training').status).toBe('IN_PROGRESS');
  });

  test('is asked before going back, which ends the session', async ({ app }) => {
    await app.goBack();
    await app.getByText('No, quedarme').click();
    await app.goBack();
    await app.getByText('Sí, continuar después').click();
    await expect(app.getByTestId('onboardingScreen-phoneNumberInput')).toBeVisible();
  });
});
