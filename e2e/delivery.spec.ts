import { type Page } from '@playwright/test';
import { type Task } from '../backend/world/defaultTasks';
import { asDelivery, recipients } from '../backend/world/deliveries';
import { addBatch, addOrder } from '../backend/world/orderBuilder';
import { basket } from '../backend/world/orders';
import { recordOf } from './appState';
import {
  deliveryToursSeen,
  enterGeofence,
  navigateWith,
  pressArrived,
  signAndSubmit,
  statusesOf,
} from './deliverySteps';
import { pressNext } from './formSteps';
import { expect, test } from './harness';

const button = (app: Page, name: string | RegExp) =>
  app.getByRole('button', { name }).filter({ visible: true });

const WHOLE_WAY = ['PICKED_OUT', 'ENROUTE_TO_DROPOFF', 'AT_DROPOFF', 'DELIVERED'];

test('an order goes from the store to the customer, with the app killed at the door', async ({
  app,
  backend: { world },
  start,
  restart,
}) => {
  test.slow();
  const order = addOrder(
    world,
    asDelivery({ customer: recipients[0], order: { meta: { allowSkipGeofence: false } } }),
  );
  await start({ task: order.id });
  await expect(app.getByTestId('delivery-deliver-to')).toContainText('Herrera');
  await app.getByTestId('delivery-button-order').click();

  await expect(app.getByTestId('tour-tooltip_geofence')).toBeVisible();
  await button(app, 'Entendido').click();
  await expect(app.locator('.leaflet-overlay-pane path')).toBeVisible();
  expect(await navigateWith(app, 'google-maps')).toContain('destination=19.4172,-99.1583');

  await pressArrived(app);
  await app.getByRole('dialog').getByRole('button', { name: 'Regresar' }).click();
  expect(statusesOf(world, order)).not.toContain('AT_DROPOFF');

  await enterGeofence(app, order);
  await pressArrived(app);
  await expect(app.getByText('Orizaba 101, Roma Norte')).toBeVisible();
  await expect(button(app, /firma/i)).toBeVisible();
  // The tracked positions asked for no further route.
  expect(world.asked.filter(({ path }) => path.includes('/directions/'))).toHaveLength(1);

  await restart({ task: order.id });
  await button(app, /firma/i).click();
  await signAndSubmit(app, world, order);
  expect(statusesOf(world, order)).toEqual(WHOLE_WAY);
});

/** Long-presses one row and drags it onto another. */
async function dragRow(app: Page, from: string, to: string) {
  const [row, target] = [app.getByText(from), app.getByText(to)];
  await row.hover();
  const end = await target.boundingBox();
  if (!end) throw new Error(`${to} is not visible`);
  await app.mouse.down();
  const isLifted = (element: Element) => !!element.closest('[style*="opacity: 0.5;"]');
  await expect.poll(() => row.evaluate(isLifted)).toBe(true);
  await app.mouse.move(end.x + end.width / 2, end.y - 10, { steps: 15 });
  await expect.poll(async () => (await target.boundingBox())?.y).toBeGreaterThan(end.y + 20);
  await app.mouse.up();
}

test('a batch is reordered by dragging and delivered in the new order', async ({
  app,
  backend: { world },
  start,
}) => {
  test.slow();
  const [first, second, third] = addBatch(
    world,
    recipients.slice(0, 3).map((customer, index) => ({ customer, lines: basket(index) })),
    asDelivery(),
  ) as [Task, Task, Task];
  await start({ task: first.id, storage: deliveryToursSeen });
  for (const [name, order] of Object.entries({ Mateo: second, Lucía: first, Sofía: third })) {
    await button(app, name).click();
    await app.getByTestId('delivery-button-order').click();
    await expect.poll(async () => (await recordOf(app, order.id))?.pickedOut).toBe(true);
  }

  await button(app, /ruta completa/i).click();
  await dragRow(app, 'Cliente: Sofía', 'Cliente: Lucía');
  await expect.poll(async () => (await recordOf(app, first.id))?.previousQuestId).toBe(third.id);
  await app.goBack();

  for (const order of [third, first, second]) {
    const address = order.pickingAndDelivery?.customerInfo?.address ?? '';
    await expect(app.getByTestId('delivery-map-address-title').last()).toHaveText(address);
    await navigateWith(app, 'waze');
    await enterGeofence(app, order);
    await pressArrived(app);
    await button(app, /firma/i).click();
    await signAndSubmit(app, world, order);

    expect(statusesOf(world, order)).toEqual(WHOLE_WAY);
    const products = order.form?.products?.map(({ sku }) => ({ sku }));
    expect(world.submissions.get(order.id)?.schema).toMatchObject({ products });
    if (order !== second) await pressNext(app);
  }
});

test('an arrival that comes too soon raises an alert, and goes on after it', async ({
  app,
  backend: { world },
  start,
}) => {
  const order = addOrder(
    world,
    asDelivery({
      settings: { allowWarnings: true, geofenceSettings: false },
      task: { deliveryDistance: 60 },
    }),
  );
  world.fastTrackAlerts.set('1001', 1);
  await start({ task: order.id, locale: 'pt-BR', record: { currentStep: 'FormDeliveryMap' } });
  await navigateWith(app, 'google-maps');
  await expect.poll(() => statusesOf(world, order)).toEqual(['ENROUTE_TO_DROPOFF']);
  await pressArrived(app);

  await expect(app.getByText(/ALERTA? 2\/3/)).toBeVisible();
  expect(statusesOf(world, order)).toEqual(['ENROUTE_TO_DROPOFF']);
  await button(app, /^Entendi/).click();
  await expect(button(app, /assinatura/i)).toBeVisible();
  expect(statusesOf(world, order)).toEqual(['ENROUTE_TO_DROPOFF', 'AT_DROPOFF']);
});
