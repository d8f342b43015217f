import { expect, test } from '../harness';
import { anaId } from '../steps';

test("a locked task can be reserved after its brand's course", async ({ app, backend, start }) => {
  const { tasks } = backend.world;
  const locked = tasks.getOrThrow('7-demo');
  // The store's other tasks leave its list.
  for (const task of tasks.all())
    if (task.store === locked.store && task !== locked) task.byInvitation = true;
  await start({ link: `quorvi://task/${locked.id}` });
  await app.getByRole('button', { name: 'Completa tu entrenamiento' }).click();

  await expect(app.getByText('Completa tus entrenamientos obligatorios')).toBeVisible();
  await app.getByText('Degustaciones y venta en tienda').click();
  const course = app.frameLocator('iframe');
  await course.getByText('Terminé el curso').click();
  await expect(course.getByText('Curso terminado')).toBeVisible();
  const back = app.getByRole('button', { name: 'Regresar' });
  await back.click();
  await expect(app.getByText('¡Ya puedes realizar tareas!')).toBeVisible();
  await back.click();

  await app.getByRole('button', { name: 'Reservar' }).click();
  await expect.poll(() => locked.reservation?.userId).toBe(anaId);
});
