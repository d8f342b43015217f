/*
 * Tests registration, the check for duplicate documents and plates, and signed course links over
 * HTTP. Each test gets a fresh backend, so accounts, devices and referrals from one cannot affect
 * the next.
 */
import { createHmac } from 'node:crypto';
import { eduMeSecret } from './credentials';
import { paths, under } from './paths';
import { type Backend, startBackend } from './server';
import { logIn, sendRequest } from './testing';

const newcomer = '+573010000101';
const marta = '+573010000103';

let backend: Backend;
beforeEach(async () => {
  backend = await startBackend({ quiet: true });
});
afterEach(() => backend.close());

/**
 * Logs in anew on each call, so calling it twice with one phone updates the same account. The
 * device id matters only to the test about shared devices.
 */
async function register(phone: string, body: object, deviceId?: string) {
  const { auth } = await logIn(backend, phone, deviceId);
  return sendRequest(backend, 'POST', '/profile-api/onboarding', { auth, body });
}

describe('registration', () => {
  test.each([
    ['NADIE123', 'referral_not_found'],
    ['NUEVO123', 'not_enough_approved_tasks'],
    ['LLENO123', 'max_referrals_reached_for_user'],
  ])('refuses the code %s', async (referralCode, msg) => {
    // Compares the whole body, so a refusal may carry nothing besides `msg`.
    expect((await register(newcomer, { name: 'Sara', referralCode })).body).toEqual({ msg });
  });

  test("a friend's code never becomes the worker's own", async () => {
    const { body } = await register(newcomer, { name: 'Sara', referralCode: 'AMIGA123' });
    // The code is sent as `referralCode` but comes back as the referrer's user id in `referredBy`,
    // while the worker's own `referralCode` stays null.
    expect(body).toMatchObject({ name: 'Sara', referralCode: null, referredBy: '2105' });
  });

  test('the referrer is named, and a later null code changes nothing', async () => {
    await register(newcomer, { referralCode: 'AMIGA123' });
    // The later request has a null code next to a real change, as when a form is saved again. It
    // must not erase the referrer stored by the first.
    await register(newcomer, { state: 'Antioquia', referralCode: null });
    const { auth } = await logIn(backend, newcomer);
    const { body } = await sendRequest(backend, 'GET', under('profile', paths.REFERRALS_INFO), {
      auth,
    });
    expect(body).toMatchObject({ referrerName: 'Marta' });
  });

  test('a device takes one account, which may register again', async () => {
    await register(newcomer, { name: 'Sara' }, 'phone');
    expect((await register(newcomer, { name: 'Sarah' }, 'phone')).status).toBe(200);
    // Same device, other phone number: this is what gets refused, not the repeated registration
    // above.
    expect((await register('+51900000101', { name: 'Pía' }, 'phone')).body).toEqual({
      msg: 'user_already_registered',
    });
  });

  test('refuses the id of a file that never arrived', async () => {
    const shopperDetails = { document: { frontSideId: 'made-up' } };
    expect((await register(newcomer, { shopperDetails })).status).toBe(400);
  });
});

// Columns: who asks, the query, then whether the document and the plate are expected to be taken.
// The same document counts as a duplicate for the newcomer but not for Marta, and an empty number
// matches nobody.
test.each([
  [newcomer, 'countryCode=CO&documentNumber=1020304050', true, false],
  [marta, 'countryCode=CO&documentNumber=1020304050', false, false],
  [newcomer, 'countryCode=CO&documentNumber=', false, false],
  [newcomer, 'countryCode=CL&documentNumber=1-9&plateNumber=BCDF12', false, true],
])('duplicates for %s with %s', async (phone, query, documentNumberExist, plateNumberExist) => {
  const { auth } = await logIn(backend, phone);
  const { body } = await sendRequest(backend, 'GET', `/profile-api/users/exists?${query}`, {
    auth,
  });
  expect(body).toEqual({ documentNumberExist, plateNumberExist });
});

test("a course link signed for one worker does not complete another's course", async () => {
  const link = (userId: string) => `/courses/e/m/301?g=1&e=${userId}`;
  // The signature covers the absolute URL, including the worker's id in `e`. Sending it with the
  // link for 1002 therefore has to fail.
  const signature = createHmac('sha256', eduMeSecret)
    .update(backend.url + link('1001'))
    .digest('hex');
  const { status } = await sendRequest(backend, 'POST', `${link('1002')}&sig=${signature}`);
  expect(status).toBe(403);
  // The status alone would not show that the refusal came before anything was recorded.
  expect(backend.world.coursesDone.size).toBe(0);
});
