import { expect, test } from '../harness';
import { report, throttled } from './measure';

test('logged in', async ({ app, start }) => {
  const marker = app.getByRole('button', { name: /Centro, \$/ });
  await start();
  await expect(marker).toBeVisible();

  const ms = await throttled(app, async () => {
    await app.reload({ waitUntil: 'commit' });
    // The page's own clock starts when it is opened.
    const shownAt = await app.waitForFunction(
      () =>
        document.querySelector('.leaflet-marker-pane [aria-label*="Centro"]') && performance.now(),
    );
    return Number(await shownAt.jsonValue());
  });
  report('page opened to the stores on the map', ms);
});
