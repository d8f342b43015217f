import { type Page } from '@playwright/test';
import { listedProduct, skus } from '../../backend/world/catalogue';
import { asDelivery, recipients } from '../../backend/world/deliveries';
import { addBatch, addOrder } from '../../backend/world/orderBuilder';
import { storageKeys } from '../../src/services/config/storageKeys';
import { choose, pressNext, question, sign, takePhoto } from '../formSteps';
import { expect, test } from '../harness';
import { button, press } from '../steps';
import { batchToursSeen, pickedRecord } from './checkoutSteps';
import { deliveryToursSeen } from './deliverySteps';

test.slow();

/** The header shows before the list has loaded, and its menu button does nothing until then. */
const waitForProducts = (app: Page) => app.getByText(/^UPC/).first().waitFor();

const openDrawer = (app: Page) => press(app, 'Detalles del pedido');

test('a task is cancelled from the drawer with a photo, refused once and then taken', async ({
  app,
  backend: { world },
  start,
}) => {
  const order = addOrder(world, { order: { splittedFlow: true }, form: { header_questions: [] } });
  await start({ task: order.id, storage: { USER_IN_GEOFENCE: '1' } });
  const checkin = world.controlTower.checkins.get('1001');
  if (!checkin) throw new Error('Ana is not checked in');
  checkin.presence = 'busy';

  await waitForProducts(app);
  await openDrawer(app);
  await app.getByTestId('drawer-button-cancel').click();
  await choose(app, 901, 'Mi vehículo se averió');
  await question(app, 902).getByRole('textbox').fill('Llanta ponchada');
  await takePhoto(app, 903);
  await pressNext(app);
  world.outages.push({ path: '/task-reservations/', method: 'POST', answer: 503, times: 1 });
  await press(app, 'Sí, cancelar tarea');

  await expect(app.getByText(/TraceId/)).toBeVisible();
  await expect(app.getByTestId('cancelScreen-title')).toBeHidden();
  expect([order.status, checkin.presence]).toEqual(['IN_PROGRESS', 'busy']);
  await press(app, 'Intentar de nuevo');
  await expect(app.getByTestId('cancelScreen-title')).toBeVisible();
  await app.getByTestId('cancelScreen-button-back').click();
  await expect(app.getByTestId('drawer-button-cancel')).toHaveCount(0);

  expect(world.cancellations).toMatchObject([
    {
      action: 'ABORT',
      additionalData: {
        reason: 'Mi vehículo se averió',
        description: 'Llanta ponchada',
        evidence: expect.stringContaining([...world.files.keys()].join()),
        storeId: 2,
      },
    },
  ]);
  expect(world.submissions.get(order.id)?.submission.type).toBe('CANCELLATION');
  const posts = world.asked.filter(
    ({ method, path }) => method === 'POST' && path.endsWith('/submissions'),
  );
  expect(posts).toHaveLength(1);
  expect(world.progress.map(({ status }) => status)).not.toContain('READY_FOR_DELIVERY');
  await expect.poll(() => checkin.presence).toBe('ready');
});

test("in Bellvo's batch one order is cancelled and the other finished by hand", async ({
  app,
  backend: { world },
  start,
}) => {
  const first = world.tasks.getOrThrow('2-order-581');
  const second = world.tasks.getOrThrow('2-order-582');
  const firstRow = app.getByTestId(`clientOrder-${first.id}`);
  const secondRow = app.getByTestId(`clientOrder-${second.id}`);
  await start({ task: first.id });

  await press(app, 'Ver más');
  for (const step of ['access_your_orders_easily', 'order_status', 'cancel_task']) {
    await expect(app.getByTestId(`tour-${step}`)).toBeVisible();
    await press(app.getByTestId(`tour-${step}`), 'Continuar');
  }
  await press(app.getByTestId('tour-finished_task'), 'Entendido');

  const [clientApp] = await Promise.all([
    app.context().waitForEvent('page'),
    press(firstRow, 'Abrir app de Bellvo'),
  ]);
  await press(clientApp, 'Ir a la tienda');
  await expect(button(clientApp, 'Llegué a la tienda')).toBeVisible();
  await clientApp.close();
  // Headless tabs never lose visibility, so the return to this one is played.
  for (const value of ['hidden', 'visible']) {
    await app.evaluate((state) => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, value);
  }
  await expect(button(secondRow, 'Abrir app de Bellvo')).toBeDisabled();

  await press(firstRow, 'Opciones del pedido');
  await press(app, /cancelar orden/i);
  await press(app, /por motivos personales/i);
  await app.getByTestId('cancelScreen-button-back').click();
  await expect(firstRow).toContainText('Cancelad');
  await expect(button(secondRow, 'Abrir app de Bellvo')).toBeEnabled();
  expect([first.status, second.status]).toEqual(['CANCELLED', 'IN_PROGRESS']);

  await press(secondRow, 'Finalizar manualmente');
  await choose(app, 911, 'El app de Bellvo no abre');
  await pressNext(app);
  await expect(app.getByText('¿Qué hago ahora?')).toBeVisible();
  expect(second.inProgressStatus).toBe('MANUALLY');
  await app.getByText('Cerrar', { exact: true }).click();
  await press(secondRow, /subir evidencia/i);
  await sign(app);
  await pressNext(app);
  await expect.poll(() => second.status).toBe('REVIEWING');
});

test('the transport document shows all its pages, or says that it cannot', async ({
  app,
  backend: { world },
  start,
}) => {
  const order = addOrder(
    world,
    asDelivery({ customer: recipients[0], task: { cartaPorte: true } }),
  );
  await start({
    task: order.id,
    record: { currentStep: 'FormDeliveryMap', pickedOut: true },
    storage: {
      ...deliveryToursSeen,
      [`${storageKeys.CARTAPORTE_MODAL}-${order.brand?.id}`]: JSON.stringify({
        currentOpenCount: 99,
      }),
    },
  });
  await press(app, 'Entendido');
  await openDrawer(app);
  await app.getByTestId('drawer-carta-porte').click();

  const lastPage = app.getByRole('img', { name: 'Carta porte 2/2' });
  await expect(lastPage).toBeVisible();
  const hasInk = await lastPage.evaluate((canvas: HTMLCanvasElement) =>
    canvas.getContext('2d')?.getImageData(0, 0, canvas.width, canvas.height).data.includes(0),
  );
  expect(hasInk).toBe(true);

  await press(app, 'Cerrar');
  await app.route('**/documents/*', (route) => route.fulfill({ body: 'not a PDF' }));
  await app.getByTestId('drawer-carta-porte').click();
  await expect(app.getByText('No pudimos mostrar la carta porte')).toBeVisible();
});

test("the drawer of a batch shows the chosen order and that order's products", async ({
  app,
  backend: { world },
  start,
}) => {
  const [first, second] = addBatch(world, [
    { customer: recipients[0] },
    {
      customer: recipients[1],
      lines: [
        { sku: skus.soap, quantity: 1 },
        { sku: skus.water, quantity: 2 },
      ],
    },
  ]);
  if (!first || !second) throw new Error('The batch has two orders');
  const currentStep = 'FormPickingProductList';
  await start({
    task: first.id,
    storage: batchToursSeen,
    records: {
      [first.id]: { currentStep },
      [second.id]: { ...pickedRecord(second, { [skus.water]: 0 }), currentStep },
    },
  });
  await waitForProducts(app);
  await openDrawer(app);
  const orderId = app.getByTestId('drawer-orderId');
  await expect(orderId).toHaveText(first.pickingAndDelivery?.externalOrderId ?? '');
  await press(app, new RegExp(recipients[1]?.name ?? '', 'i'));
  await expect(orderId).toHaveText(second.pickingAndDelivery?.externalOrderId ?? '');

  await press(app, 'Ver resumen');
  await expect(app.getByRole('heading', { name: 'Productos encontrados' })).toBeVisible();
  await expect(
    app.getByText(listedProduct(skus.water)?.name ?? '').filter({ visible: true }),
  ).toBeVisible();
});
