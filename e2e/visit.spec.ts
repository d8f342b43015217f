import { invite } from '../backend/world/offers';
import { addOrder } from '../backend/world/orderBuilder';
import { expect, test } from './harness';
import { openProduct } from './orders/productSteps';
import { anaId, logIn, press, waitForChannel } from './steps';

// A browser without the geolocation and camera permissions.
test.use({ permissions: [], geolocation: undefined });

test('the app can be tried out at a desk', async ({ app, backend }) => {
  await app.goto(`${backend.url}/visit`);
  await logIn({ app, backend });
  await app.getByTestId('taskScreen-mapOrListButton').click();
  await app.getByText('Roma', { exact: true }).click();
  await app.getByTestId('orderHandler-carouselCheckIn').last().click();
  await expect(app.getByTestId('orderHandler-registrationCode')).toBeVisible();
  await app.getByTestId('orderHandler-buttonMap').click();
  await expect(app.getByRole('switch')).toBeVisible();

  const order = addOrder(backend.world, { form: { header_questions: [] } });
  await waitForChannel(backend, `user:${anaId}`);
  invite(backend.world, anaId, order.id, 60);
  await app.getByTestId('orderHandler-buttonTarted').click();
  await openProduct(app, 'Café molido');
  await press(app, 'Entendido');
  await press(app, 'Agregar al carrito');
  await app.getByTestId('orderHandler-confirmManually').waitFor();
  const preview = app.locator('video');
  await expect
    .poll(() => preview.evaluate((video: HTMLVideoElement) => video.videoWidth))
    .toBeGreaterThan(0);
  await expect(preview, 'mirrored').toHaveCSS('transform', 'none');

  const dev = await app.context().newPage();
  await dev.goto(`${backend.url}/dev`);
  await dev.getByRole('button', { name: 'Café molido' }).click();
  await expect(app.getByRole('tab', { name: 'Carrito (1)' })).toBeVisible();
  await dev.getByRole('button', { name: 'Narvarte' }).click();
  await expect.poll(() => JSON.stringify(backend.world.positions.at(-1))).toContain('19.3985');
});
