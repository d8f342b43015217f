/** @jest-environment-options {"customExportConditions": ["node"]} */
import { type Transaction, TransactionReasonType } from '../../src/model/Wallet';
import { type Backend, startBackend } from '../server';
import { logIn, sendRequest } from '../testing';
import { workerByPhone } from '../world/world';
import { SAMPLE_CLABE } from './defaultLedger';

const ana = '+525510000001';
const diego = '+525510000002';

let backend: Backend;
// Payouts and bills change balances, so each test starts its own backend and can count on the
// opening amounts.
beforeEach(async () => {
  backend = await startBackend({ quiet: true });
});
afterEach(() => backend.close());

/**
 * Logs in once and returns a function that sends every later request with that login.
 */
async function clientOf(phone: string) {
  const { auth } = await logIn(backend, phone);
  return <Body>(method: string, path: string, body?: object) =>
    sendRequest<Body>(backend, method, path, { auth, body });
}

test("a worker's movements cover every reason and add up to the balance", async () => {
  const send = await clientOf(ana);
  // The limit is well above the number of movements in 120 days, since the default of 50 would cut
  // the list short.
  const { body } = await send<Transaction[]>('GET', '/api/transactions?user_id=1001&limit=1000');
  expect(new Set(body.map((row) => row.reason_type))).toEqual(
    new Set(Object.values(TransactionReasonType)),
  );
  expect((await send('GET', '/api/transactions/total?user_id=1001')).body).toBe('1250.50');

  // A bonus every third day makes 40 in 120 days, so the second page of 15 is a full one.
  const bonuses = '/api/transactions?user_id=1001&filters[]=reason_type:eq:bonus&offset=1&limit=15';
  expect((await send('GET', bonuses)).body).toEqual(
    body.filter((row) => row.reason_type === 'BONUS').slice(15, 30),
  );
  // Ana is logged in, but 1002 is another worker's id.
  expect((await send('GET', '/api/transactions?user_id=1002')).status).toBe(403);
});

test('a payout is refused for another phone, out of range, and after a change of account', async () => {
  const send = await clientOf(diego);
  const pay = async (amount: string, phone = diego) =>
    (await send('POST', '/api/wallet/payout', { couponId: '0', amount, phone })).status;

  // The order matters, as each call changes what the next one finds: another worker's phone, an
  // amount below the minimum, then the free withdrawal, which takes 1,250.50 down to 1,000.50.
  expect([await pay('100', ana), await pay('49'), await pay('250')]).toEqual([403, 422, 200]);
  // 1,000.50 are left, and the free withdrawal is used.
  expect([await pay('1000'), await pay('400')]).toEqual([422, 200]);
  // The number stays the same, yet the PATCH still starts the hold, so the next payout is refused.
  const account = JSON.stringify({ number: SAMPLE_CLABE });
  await send('PATCH', '/profile-api/bank-account', { account, type: 'CLABE' });
  expect(await pay('100')).toBe(422);
  // 1,000.50 less the 400 paid out and its fee of 10.
  expect(workerByPhone(backend.world, diego)?.profile.balance).toBe(590.5);
});

test('a bill is paid only once, and only with the amount due', async () => {
  const send = await clientOf(diego);
  const order = {
    service_id: 'gas-1-bill',
    user_id: '1002',
    provider_fields: { account: '1234512345' },
  };
  const pay = async (amount: string) =>
    (await send('POST', '/api/redemption/orders', { ...order, amount })).status;

  // The bill is for 123.45, so 1.00 is refused. The last call repeats a payment that was already
  // accepted.
  expect([await pay('1.00'), await pay('123.45'), await pay('123.45')]).toEqual([422, 200, 422]);
  // 1,250.50 less 123.45, taken once.
  expect(workerByPhone(backend.world, diego)?.profile.balance).toBe(1127.05);
});
