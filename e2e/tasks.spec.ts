import { expect, test } from './harness';
import { codeOf, enterCode } from './steps';

const beatriz = '+5511900000001';

test.use({ locale: 'pt-BR' });

test('a worker in Brazil reserves a task, opens it, and gives it back', async ({
  app,
  backend,
}) => {
  await app.getByTestId('onboardingScreen-phoneNumberInput').fill(beatriz.replace('+55', ''));
  await app.getByTestId('onboardingScreen-termsCheckButton').click();
  await app.getByTestId('onboardingScreen-nextButton').click();
  await app.getByText(beatriz).waitFor();
  await enterCode(app, codeOf(backend, beatriz));

  await app.getByTestId('taskScreen-mapOrListButton').click();
  await app.getByText('Centro').click();
  const audit = () => backend.world.tasks.need('1-audit');

  await app.getByText('Reservar').first().click();
  await expect(app.getByText(/Reservado para você até/)).toBeVisible();
  expect(audit().status).toBe('RESERVED');

  await app.getByText('Iniciar tarefa').first().click();
  await app.getByTestId('common-backButton').last().click();

  await app.getByText(/^Cancelar reserva$/i).click();
  await app.getByRole('button', { name: 'Sim, cancelar' }).click();
  await expect(app.getByText(/Reservado para você até/)).toBeHidden();
  expect(audit()).toMatchObject({ status: 'OPEN', reservation: null });
});
