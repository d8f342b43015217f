import { asDelivery, recipients } from '../../backend/world/deliveries';
import { addBatch } from '../../backend/world/orderBuilder';
import { expect, test } from '../harness';
import { deliveryToursSeen } from '../orders/deliverySteps';
import { report, timeTo } from './measure';

test('six stops', async ({ app, backend, start }) => {
  const stops = recipients.map((customer) => ({ customer }));
  const [first, ...others] = addBatch(backend.world, stops, asDelivery());
  const records = Object.fromEntries(others.map(({ id }) => [id, { pickedOut: true }]));
  await start({ task: first?.id, records, storage: deliveryToursSeen });

  const pickUp = app.getByTestId('delivery-button-order');
  await expect(pickUp).toBeVisible();
  const navigate = app.getByTestId('delivery-map-navigate');
  report(
    'last pickup to the map’s rows and buttons',
    await timeTo(navigate, () => pickUp.click()),
    1000,
  );
  await expect(app.locator('.leaflet-marker-icon[title]')).toHaveCount(stops.length + 1);
});
