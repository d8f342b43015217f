import { expect, test } from './harness';
import { logIn } from './steps';

// A browser without the geolocation permission.
test.use({ permissions: [], geolocation: undefined });

test('the app can be tried out from anywhere', async ({ app, backend }) => {
  await app.goto(`${backend.url}/visit`);
  await logIn({ app, backend });
  await app.getByTestId('taskScreen-mapOrListButton').click();
  await app.getByText('Roma', { exact: true }).click();
  await app.getByTestId('orderHandler-carouselCheckIn').last().click();
  await expect(app.getByTestId('orderHandler-registrationCode')).toBeVisible();
  await app.getByTestId('orderHandler-buttonMap').click();
  await expect(app.getByRole('switch')).toBeVisible({ timeout: 30_000 });

  const dev = await app.context().newPage();
  await dev.goto(`${backend.url}/dev`);
  await dev.getByRole('button', { name: 'Narvarte' }).click();
  await expect.poll(() => JSON.stringify(backend.world.positions.at(-1))).toContain('19.3985');
});
