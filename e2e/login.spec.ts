import { expect, test } from './harness';
import { logIn } from './steps';

test('a worker logs in once, and the next start opens the tasks', async ({ app, backend }) => {
  await logIn({ app, backend });
  await expect(app.getByRole('tab')).toHaveCount(5);

  await app.reload();
  await expect(app.getByRole('tab', { selected: true })).toHaveText(/Tareas/);
});
