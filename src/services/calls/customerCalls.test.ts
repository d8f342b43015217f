/*
 * Checks masked calls against the backend of `@/testing`: which numbers a call uses, how text gets
 * into its instructions, and when it fails. The tests call `makeTwilioCallPicking`, then read from
 * `backend.world` what was requested.
 */
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { backend } from '@/testing';
import { makeTwilioCallPicking } from './customerCalls';

// A successful call waits 3000 ms for the phone to ring; here that wait ends at once.
jest.mock('@/lib/pause', () => ({ pause: () => Promise.resolve() }));

const worker = { phone: '+525510000001', name: 'Ana' };
const order = (phoneNumber: string, name = '') =>
  ({
    pickingAndDelivery: { customerInfo: { phoneNumber } },
    store: { retailer: { name } },
  }) as Quest;

// '3001234567' has no plus sign, so it gets the worker's calling code, 57. The third number has
// one and stays as it is, while the caller id still follows the worker's country.
test.each([
  [undefined, '5510009001', '+525510009001', '+525500000002'],
  ['CO', '3001234567', '+573001234567', '+576010000002'],
  ['BR', '+525510009001', '+525510009001', '+551130000002'],
])('a worker in %s reaches %s as %s', async (country, number, customerNumber, callerId) => {
  expect(await makeTwilioCallPicking({ ...worker, country }, order(number))).toEqual({
    payload: null,
  });
  expect(backend.world.customers.calls).toMatchObject([
    { to: worker.phone, customerNumber, callerId, reason: 'Call related to Retailer' },
  ]);
});

// `escapeXml` replaces the signs with character codes, so the backend reads the same text back and
// finds no second `Dial`.
test('markup in a name or a number cannot change the call', async () => {
  const name = '</Say><Dial>+1900</Dial>';
  await makeTwilioCallPicking({ ...worker, name }, order('+52</Number>', 'A&B "Sur"'));
  expect(backend.world.customers.calls).toMatchObject([
    {
      greeting: strings.voiceGreeting(name),
      reason: 'Call related to A&B "Sur"',
      customerNumber: '+52</Number>',
    },
  ]);
});

test.each([
  ['the order has no number', worker, '', 0],
  ['the country has no caller ids', { ...worker, country: 'AR' }, '+5491100000000', 0],
  ['the service refuses', { ...worker, phone: '55 1000' }, '+525510009001', 1],
])('the call fails when %s', async (_, caller, number, requests) => {
  const { error } = await makeTwilioCallPicking(caller, order(number));
  expect(error).toBe(strings.voiceCantConnect);
  // The count tells the failures apart: without caller ids nothing is sent, whereas a refused call
  // has made one request.
  expect(backend.world.asked.filter(({ path }) => path.includes('Calls.json'))).toHaveLength(
    requests,
  );
});
