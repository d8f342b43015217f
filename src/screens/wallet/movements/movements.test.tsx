/*
 * Tests the movement lists, the balance and the detail card, from single functions up to whole
 * screens. The paging test drives the hook with promises that it resolves by hand, which lets
 * answers arrive out of order. The screen tests run against the simulated `backend.world`: they
 * arrange its ledger, profile and outages before the step that triggers a load, then wait for the
 * text or the session balance that results. The card tests call `detailOf` directly with a
 * movement and its quest.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type ApiResult, errorHandler } from '@/services/api/result';
import { backend, renderScreen } from '@/testing';
import { DetailItem } from '../components/DetailItem';
import { BalanceScreen } from './BalanceScreen';
import { TransactionDayDetailScreen } from './TransactionDayDetailScreen';
import { detailOf } from './transactionRules';
import { usePagedList } from './usePagedList';

const RENATA = '+525510000020';

/**
 * Empties the worker's ledger so that a successful load has nothing to list, and returns the
 * worker so that a test can change the profile or post movements. Call it before rendering, as the
 * screen loads when it gains focus.
 */
function clearMovements() {
  const { workers, ledger } = backend.world;
  const worker = [...workers.values()].find(({ profile }) => profile.phone === RENATA);
  if (!worker) throw new Error('No such worker');
  ledger.of(worker).movements = [];
  return worker;
}

test('a list repeats a failed page, loads one at a time and drops stale pages', async () => {
  // Each request is parked here with its resolver. The index is the order of asking, which differs
  // from the page number once pages are repeated.
  const requests: { page: number; resolve: (result: ApiResult<string[]>) => void }[] = [];
  const fetchPage = (page: number) =>
    new Promise<ApiResult<string[]>>((resolve) => requests.push({ page, resolve }));
  // Null data stands for a failed request. `act` lets the hook's state updates finish before the
  // next expectation.
  const respond = (index: number, data: string[] | null) =>
    act(async () =>
      requests[index]?.resolve(
        data
          ? { data, error: null, traceId: '' }
          : { data, error: errorHandler('down', 0), traceId: '' },
      ),
    );
  const { result } = await renderHook(() => usePagedList<string>({ keyOf: String }));
  const loadMore = () => act(async () => result.current.loadMore());
  const reload = () => act(async () => void result.current.reload(fetchPage));

  await reload();
  await respond(0, null);
  await loadMore();
  await respond(1, ['a', 'b']);
  await loadMore();
  // The second call comes while page 2 is in flight and must send nothing; otherwise the indexes
  // used below would shift by one.
  await loadMore();
  expect(result.current).toMatchObject({ status: 'loading', hasFirstPage: true });
  await respond(2, null);
  expect(result.current.rows).toEqual(['a', 'b']);
  await loadMore();
  // Page 2 starts with 'b' again, as happens when a new movement pushes rows down a page. The
  // repeated row must not appear twice.
  await respond(3, ['b', 'c']);
  expect(result.current.rows).toEqual(['a', 'b', 'c']);

  await loadMore();
  await reload();
  expect(result.current.hasFirstPage).toBe(false);
  // The reload (index 5) is answered before the older request for page 3 (index 4), whose 'd' must
  // then be dropped.
  await respond(5, ['x']);
  await respond(4, ['d']);
  await loadMore();
  // An empty page after the first ends the list, so the `loadMore` that follows sends no request.
  await respond(6, []);
  await loadMore();
  expect(result.current.rows).toEqual(['x']);
  // Page 1 fails and is repeated, page 2 likewise, page 3 is overtaken by the reload of page 1,
  // and page 2 comes back empty.
  expect(requests.map(({ page }) => page)).toEqual([1, 1, 2, 2, 3, 1, 2]);
});

test.each([{ answer: 503 }, { answer: 200, body: '' }])(
  '"no earnings" shows only after the loads have succeeded (%j)',
  async (outage) => {
    clearMovements();
    // One load of the screen sends two list requests, for the latest movements and for the days,
    // so both fail and the retry is the first to succeed.
    backend.world.outages.push({ path: '/transactions', ...outage, times: 2 });
    await renderScreen(BalanceScreen, 'BalanceScreen', undefined, { worker: RENATA });
    await waitFor(() => expect(backend.world.outages).toEqual([]));
    const retry = await screen.findByText(strings.retry);
    expect(screen.queryByText(strings.noEarnings)).toBeNull();

    await fireEvent.press(retry);
    expect(await screen.findByText(strings.noEarnings)).toBeTruthy();
  },
);

test('what a focus could not load is loaded once the network is back', async () => {
  const { profile } = clearMovements();
  const { asked, outages } = backend.world;
  const options = { worker: RENATA, session: { hasInternet: false, balance: 100 } };
  const app = await renderScreen(BalanceScreen, 'BalanceScreen', undefined, options);
  const refocus = async () => {
    await app.navigate('RedemptionOptionsScreen');
    await app.navigate('BalanceScreen');
  };
  // Going offline first matters: when the session is already online, setting `hasInternet` to true
  // again changes nothing and would not rerun the effect that loads.
  const reconnect = async () => {
    await app.setSession({ hasInternet: false });
    await app.setSession({ hasInternet: true });
  };
  const expectLoaded = async (loads: number) => {
    await waitFor(() => expect(app.getSession().balance).toBe(profile.balance));
    await screen.findByText(strings.noEarnings);
    // Counting the profile requests shows how many loads ran, which the balance alone cannot tell.
    expect(asked.filter(({ path }) => path.includes('/users/me'))).toHaveLength(loads);
  };

  // Both the first focus and this one happen offline and send nothing, so the reconnection makes
  // the first request.
  profile.balance = 90;
  await refocus();
  await reconnect();
  await expectLoaded(1);

  // The focus makes the second request, which fails, and the reconnection makes the third.
  profile.balance = 80;
  outages.push({ path: '/users/me', answer: 503, times: 1 });
  await refocus();
  await waitFor(() => expect(outages).toEqual([]));
  await reconnect();
  await expectLoaded(3);

  // Reconnecting after a successful load must not load again. Only the new focus does, hence 4
  // requests and not 5.
  await reconnect();
  profile.balance = 70;
  await refocus();
  await expectLoaded(4);
});

test('a day with only bonuses lists them', async () => {
  const { ledger } = backend.world;
  // Month index 2 is March, so the movement falls on the day in `params`, and its 2000 cents are
  // the $20.00 expected in the heading.
  const at = new Date(2024, 2, 5, 12).getTime();
  ledger.post(clearMovements(), { at, cents: 2000, reason: 'BONUS', details: 'Hora pico' });
  const params = { date: '2024-03-05', amount: '20.00' };
  await renderScreen(TransactionDayDetailScreen, 'TransactionDayDetailScreen', params, {
    worker: RENATA,
  });

  expect(await screen.findByText(`${strings.bonuses}: $20.00`)).toBeTruthy();
  await waitFor(() => expect(screen.queryByRole('progressbar')).not.toBeOnTheScreen());
  expect(screen.getByText('Hora pico')).toBeTruthy();
  expect(screen.queryByText(strings.noEarningsForThisDay)).toBeNull();
});

// Columns are the signed amount with its reason, the quest, the expected amount and the expected
// total. Rewards take both figures from the quest: 40.00 + 5.50 gives 45.5, 0.1 + 0.2 must come
// out as 0.3, and a bonus that is not a number counts as 0. Other reasons take the total from the
// movement and ignore the quest's 95.00.
test.each([
  [
    '120.00 REWARD',
    { rewardAmount: '40.00', completion: { bonusAmount: '5.50' } },
    '$ 40.00',
    '$ 45.5',
  ],
  ['120.00 REWARD', { rewardAmount: 0.1, completion: { bonusAmount: 0.2 } }, '$ 0.1', '$ 0.3'],
  ['120.00 REWARD', { rewardAmount: '40.00', completion: { bonusAmount: 'x' } }, '$ 40.00', '$ 40'],
  ['120.00 REWARD', {}, undefined, undefined],
  ['-50.00 CORRECTION', { rewardAmount: '95.00' }, undefined, '-$ 50.00'],
  ['5.00 CORRECTION', { rewardAmount: '95.00' }, undefined, '+$ 5.00'],
  ['20.00 SUPERVISOR_PAYMENT', { rewardAmount: '95.00' }, undefined, '+$ 20.00'],
  ['-120.00 BILLQ7', {}, '-$ 120.00', '-$ 120.00'],
])('the card of a movement of %s for %j shows %s, in total %s', (kind, quest, amount, total) => {
  const [signed = '', reason] = kind.split(' ');
  const movement = {
    id: 1,
    amount: signed,
    reason_type: reason,
    updated_at: '2024-03-05T14:30:00',
  };
  const detail = detailOf(movement, quest, '$');
  expect([detail.amount, detail.amountTotal]).toEqual([amount, total]);
});

test("a task's card names the order's work, and its UTC time as local", async () => {
  const movement = { id: 1, amount: '9.00', reason_type: 'REWARD', updated_at: '' };
  const cardFor = (pickingAndDelivery?: object) =>
    detailOf(movement, { pickingAndDelivery }, '$') as object;
  expect(cardFor()).toMatchObject({ subtitle: undefined });

  // 01:30 UTC on 6 March is 19:30 on 5 March six hours behind UTC, so the conversion changes the
  // date as well as the hour.
  await render(<DetailItem {...cardFor({ deliveryWindowEndTime: '2024-03-06T01:30:00' })} />);
  expect(screen.getByText('Picking + Envío')).toBeTruthy();
  expect(screen.getByText('Fecha: marzo 05, 2024 19:30')).toBeTruthy();
});

test.each([
  ['raises the balance', undefined, 195],
  ['leaves the balance if the profile cannot be loaded', 503, 100],
])('a payment that arrives while the app is open %s', async (_, answer, expected) => {
  clearMovements().profile.balance = 195;
  if (answer) backend.world.outages.push({ path: '/users/me', answer, times: 1 });
  const options = { worker: RENATA, session: { balance: 100 } };
  const { getSession } = await renderScreen(BalanceScreen, 'BalanceScreen', undefined, options);
  await screen.findByText(strings.noEarnings);
  // The balance starts at 100, so expecting 100 would pass at once. Waiting for the outage to be
  // used up makes sure that the failing profile request was really sent.
  await waitFor(() => expect(backend.world.outages).toEqual([]));
  await waitFor(() => expect(getSession().balance).toBe(expected));
});
