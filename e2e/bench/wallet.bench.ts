import { workerByPhone } from '../../backend/world/world';
import { expect, test } from '../harness';
import { diego } from '../steps';
import { longestFrame, report, scroll } from './measure';

const MOVEMENTS = 600;

test(`${MOVEMENTS} movements`, async ({ app, backend, start, timezoneId }) => {
  test.slow();
  const { ledger } = backend.world;
  const worker = workerByPhone(backend.world, diego);
  if (!worker || !timezoneId) throw new Error('The scenario needs its worker and time zone');
  ledger.timeZone = timezoneId;
  ledger.of(worker).movements = [];
  for (let n = 1; n <= MOVEMENTS; n++) {
    ledger.post(worker, { cents: 4500 + n, reason: 'REWARD', details: `Tarea ${n}.` });
  }
  await start({ worker: diego, link: 'quorvi://wallet' });
  await app.getByTestId('balanceScreen-seeAllButton').click();

  const rows = app.getByTestId('transactionsScreen-transactionItem');
  await rows.first().hover();
  const oldest = rows.filter({ hasText: 'Tarea 1.' });
  await expect(async () => {
    await app.mouse.wheel(0, 5000);
    expect(await oldest.count()).toBe(1);
  }).toPass({ intervals: [100] });

  report(
    'longest frame while scrolling',
    await longestFrame(app, () => scroll(oldest, -12_000)),
    100,
  );
  expect(await rows.count()).toBeLessThan(MOVEMENTS / 4);
});
