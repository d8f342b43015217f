import { resendableIds } from '../../backend/world/defaultTasks';
import { softReject } from '../../backend/world/submissions';
import { pressNext, question } from '../formSteps';
import { expect, test } from '../harness';
import { anaId } from '../steps';

test('a soft-rejected task is resent from its notice, once', async ({ app, backend, start }) => {
  const { world } = backend;
  const [questId] = resendableIds;
  world.tasks.start(questId, anaId);
  const photo = { id: 'p1', userId: anaId, fileType: 'image/png', bytes: Buffer.from('') };
  world.files.set('p1', { ...photo, signature: '', fileSource: 'USER', metadata: {} });
  const evidence = [{ local: 'lost.png', remote: 'p1', meta: {} }];
  const footerAnswers = { 1: 7, 2: '1', 201: evidence, 202: evidence };
  const submission = {
    questId,
    userId: anaId,
    headerAnswers: {},
    separateAnswers: {},
    productAnswers: {},
    footerAnswers,
  };
  world.submissions.set(questId, { submission, schema: {}, at: 0 });
  softReject(world, world.tasks.getOrThrow(questId));

  await start();
  await app.getByTestId('noticesScreen-noticesIcon').click();
  await expect(app.getByText('Tarea rechazada (1/3 intentos)')).toBeVisible();
  const resend = app.getByTestId('noticesScreen-itemCTAButton');
  await resend.click();
  await pressNext(app);
  await question(app, 1).getByRole('textbox').fill('9');
  await pressNext(app);
  await expect(app.getByTestId('forms-quest-status')).toHaveText('¡Completada!');
  await pressNext(app);
  expect(world.submissions.get(questId)?.submission.footerAnswers).toMatchObject({ 1: 9 });

  await app.getByTestId('noticesScreen-noticesIcon').click();
  await expect(app.getByText('Tarea recibida')).toBeVisible();
  await resend.click();
  await expect(app.getByText('Lo sentimos, esta tarea ya no está disponible')).toBeVisible();
  await expect(resend).toBeHidden();
});
