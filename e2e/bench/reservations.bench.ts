import { expect, test } from '../harness';
import { anaId } from '../steps';
import { longestFrame, report, scroll, timeTo } from './measure';

test('50 held tasks', async ({ app, backend, start }) => {
  const { tasks } = backend.world;
  const audit = tasks.getOrThrow('1-audit');
  for (let n = 0; n < 50; n += 1) {
    tasks.add({ ...audit, id: `1-${n}` });
    tasks.reserve(`1-${n}`, anaId);
  }
  await start({ link: 'quorvi://reservations' });
  await app.getByText('No tienes reservas').waitFor();

  // The response is held back, so that the clock starts when it arrives.
  let respond: (() => Promise<void>) | undefined;
  await app.route('**/quests/graphql', async (route) => {
    const response = await route.fetch();
    respond = () => route.fulfill({ response });
  });
  await app.getByTestId('reservationsScreen-tasksTab').click();
  await expect(app.getByTestId('reservations-current')).toHaveText('50');
  await expect.poll(() => respond).toBeDefined();

  const card = app.getByTestId('tasks-reward').first();
  report('response to first card', await timeTo(card, async () => respond?.()), 300);
  report('longest frame while scrolling', await longestFrame(app, () => scroll(card)));
});
