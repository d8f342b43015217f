import { addNotice } from '../../backend/world/notices';
import { expect, test } from '../harness';
import { anaId } from '../steps';
import { longestFrame, report, scroll, timeTo } from './measure';

const COUNT = 500;

test(`${COUNT} notices`, async ({ app, backend, start }) => {
  for (let n = 1; n <= COUNT; n += 1)
    addNotice(backend.world, anaId, 'SUCCESS', `Tu tarea ${n} fue aprobada.`);
  await start();
  const tab = app.getByTestId('noticesScreen-noticesIcon');
  const rows = app.getByTestId('noticesScreen-itemMessage');
  report(
    'press to first notice',
    await timeTo(app.getByText(`Tu tarea ${COUNT} `), () => tab.click()),
  );
  report('longest frame while scrolling', await longestFrame(app, () => scroll(rows.first())));
  expect(await rows.count()).toBeLessThan(COUNT / 2);
});

test(`${COUNT} brands`, async ({ app, start }) => {
  const brands = Array.from({ length: COUNT }, (_, n) => ({ id: n + 1, name: `Marca ${n + 1}` }));
  await app.route('**/training/targets?*', (route) =>
    route.fulfill({ json: { targets: [{ brands }] } }),
  );
  await start({ link: 'quorvi://training' });
  const rows = app.getByText(/^Marca \d+$/);
  await expect(rows.first()).toBeVisible();
  report('longest frame among brands', await longestFrame(app, () => scroll(rows.first())));
  expect(await rows.count()).toBeLessThan(COUNT / 2);
});
