import { type Page } from '@playwright/test';
import { expect, test } from '../harness';
import { ana, askForCode, codeOf, dismissAlert, enterCode, logIn } from '../steps';

const blocked = '+525510000004';

const tabs = (app: Page) => app.getByRole('tab');
const alert = (app: Page) => app.getByRole('alertdialog');

/** What a mock-location app does on a phone. */
const simulatePosition = (app: Page, isOn: boolean) =>
  app.evaluate((value) => localStorage.setItem('quorvi:SIMULATED_POSITION', value), `${isOn}`);

test('a worker logs in once, and the next start opens the tasks', async ({ app, backend }) => {
  await logIn({ app, backend });
  await expect(tabs(app)).toHaveCount(5);

  await app.reload();
  await expect(app.getByRole('tab', { selected: true })).toHaveText(/Tareas/);
});

test('a wrong code is refused, and a new one can be asked for', async ({ app, backend }) => {
  await app.goto(backend.url);
  await askForCode(app, ana);
  await app.getByText(ana).waitFor();
  const first = codeOf(backend, ana);
  await enterCode(app, first === '0000' ? '1111' : '0000');
  await dismissAlert(app, 'TraceId: ');

  await app.getByText('Reenviar código').click();
  await expect.poll(() => codeOf(backend, ana)).not.toBe(first);
  await enterCode(app, codeOf(backend, ana));
  await expect(tabs(app)).toHaveCount(5);
});

test('a good code is not asked for again when only the profile fails', async ({ app, backend }) => {
  await app.goto(backend.url);
  await askForCode(app, ana);
  await app.getByText(ana).waitFor();
  backend.world.outages.push({ path: '/users/me', answer: 503, times: 1 });
  await enterCode(app, codeOf(backend, ana));
  await dismissAlert(app, 'TraceId: ');

  await app.getByTestId('phoneVerifyScreen-nextButton').click();
  await expect(tabs(app)).toHaveCount(5);
});

test('a blocked account gets no further than its code', async ({ app, backend }) => {
  await logIn({ app, backend }, blocked);
  await dismissAlert(app, 'Incumpliste');
  await expect(tabs(app)).toHaveCount(0);

  // The next start still has the token, and logs out.
  await app.reload();
  await dismissAlert(app, 'Incumpliste');
  await expect(app.getByTestId('onboardingScreen-phoneNumberInput')).toBeVisible();
});

test('a bundle that failed to load is retried automatically', async ({ page, backend }) => {
  let isLost = true;
  await page.route('**/__common-*.js', (route) => (isLost ? route.abort() : route.continue()));
  await page.goto(backend.url);
  await expect(page.getByText('Reintentar')).toBeVisible();
  isLost = false;
  await expect(page.getByTestId('onboardingScreen-phoneNumberInput')).toBeVisible();
});

test('the back button of the browser navigates inside the app', async ({ app, backend }) => {
  await app.goto(backend.url);
  await app.getByTestId('onboardingScreen-termsLink').click();
  await expect(app.getByText('Cerrar')).toBeVisible();
  await app.goBack();
  await expect(app.getByText('Cerrar')).toHaveCount(0);
  await expect(app.getByTestId('onboardingScreen-phoneNumberInput')).toBeVisible();
});

test('a mocked GPS position is refused until it is a real one', async ({ app, backend }) => {
  await logIn({ app, backend });
  await expect(tabs(app)).toHaveCount(5);
  await simulatePosition(app, true);
  await app.reload();
  await expect(alert(app)).toBeVisible();
  await expect(tabs(app)).toHaveCount(0);
  await dismissAlert(app, 'Acceso no permitido');
  await expect(alert(app)).toBeVisible();
  await simulatePosition(app, false);
  await dismissAlert(app, 'Acceso no permitido');
  await expect(tabs(app)).toHaveCount(5);
});

test('a developer points the app at another backend', async ({ app: page, backend }) => {
  await page.goto(backend.url);
  await page.getByTestId('onboardingScreen-nextButton').hover();
  await page.mouse.down();
  await page.getByText('YAF', { exact: false }).first().waitFor();
  await page.mouse.up();
  await page.getByText(/manual/i).click();
  const field = page.getByRole('textbox', { name: /YAF/ });
  await field.fill('evil.example/');
  await expect(page.getByRole('button', { name: 'OK' })).toBeDisabled();
  await field.fill('team-7');
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(alert(page)).toContainText('team-7');
});
