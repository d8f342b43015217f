/*
 * Checks which customer messages go out for given brand settings, what one update contains, and
 * which message is sent twice. The senders return nothing to wait for, so the tests read the
 * arguments recorded by the mocked API call.
 */
import { type Quest } from '@/model/Quest';
import { sendOstrelNotification } from '@/services/api/restApi';
import {
  sendCashierNotification,
  sendDeliveryNotification,
  sendNPSNotification,
} from './customerUpdates';

// Every send resolves to an error with status code 0, which counts as lost; the last test depends
// on this.
jest.mock('@/services/api/restApi', () => ({
  sendOstrelNotification: jest.fn(async () => ({ error: { statusCode: 0 } })),
}));

const order = (brand: object) =>
  ({
    id: '7',
    meta: { brand },
    store: { name: 'Roma', retailer: { name: 'Solana' } },
    pickingAndDelivery: {
      externalOrderId: 'SOL-1',
      customerInfo: { name: 'Lucía', phoneNumber: '+525510009001' },
    },
  }) as unknown as Quest;

const npsURL = 'https://nps.example';

// Both senders run for each row, so the second column shows which of them got past the settings.
// The survey needs the flag and a URL.
test.each([
  [{}, []],
  [{ whatsappUpdates: false, npsURL }, []],
  [{ whatsappUpdates: true, npsURL: '' }, ['updateorder1']],
  [{ whatsappUpdates: true, npsURL }, ['updateorder1', 'orderdelivered']],
])('brand settings %j send the messages %j', (brand, templates) => {
  // The mock is shared, so calls from earlier rows must be cleared first.
  const send = jest.mocked(sendOstrelNotification).mockClear();
  sendCashierNotification(order(brand));
  sendNPSNotification(order(brand), 'Ana');
  expect(send.mock.calls.map((call) => call[4])).toEqual(templates);
});

test('an update includes the order number and the store', () => {
  sendCashierNotification(order({ whatsappUpdates: true }));
  expect(sendOstrelNotification).toHaveBeenLastCalledWith(
    '+525510009001',
    '7-cashier',
    'cashier',
    expect.objectContaining({ user: 'Lucía', order_number: 'SOL-1', store: 'Solana Roma' }),
    'updateorder1',
  );
});

test('only the news that the order is on its way is repeated when it got lost', async () => {
  const send = jest.mocked(sendOstrelNotification).mockClear();
  sendCashierNotification(order({ whatsappUpdates: true }));
  sendDeliveryNotification(order({ whatsappUpdates: true }));
  // Lets the pending promise callbacks run, so that the repeat has been sent before the calls are
  // read.
  await new Promise((resolve) => setImmediate(resolve));
  expect(send.mock.calls.map((call) => call[2])).toEqual(['cashier', 'delivery', 'delivery']);
});
