/*
 * Builds orders that are already picked and only have to be delivered. Options pass through
 * layers: `asDelivery` supplies what deliveries have in common, the local `build` adds store,
 * customer, basket and message settings, and each order's own options go on top. `buildOrder` then
 * makes the task, and `batchOf` groups some of them.
 */
import type { GeofenceSettings } from '../../src/model/TaskSettings';
import { merge } from '../http/values';
import {
  batchOf,
  buildOrder,
  type OrderOptions,
  type Task,
  stockoutSettings,
} from './defaultTasks';
import { basket, customers, type Customer } from './orders';

/** The default customers and three more: enough for the longest route that can be reordered. */
export const recipients: Customer[] = [
  ...customers,
  {
    name: 'DIEGO SALAZAR',
    address: 'Tonalá 308, Roma Sur',
    phoneNumber: '+525510009004',
    at: { latitude: 19.4081, longitude: -99.1612 },
  },
  {
    name: 'Renata Campos',
    address: 'Av. Veracruz 62, Condesa',
    phoneNumber: '+525510009005',
    at: { latitude: 19.4178, longitude: -99.1749 },
  },
  {
    name: 'Emilio Duarte',
    address: 'Benjamín Hill 146, Hipódromo',
    phoneNumber: '+525510009006',
    at: { latitude: 19.4075, longitude: -99.1772 },
  },
];

/** Radii in metres. */
export const geofenceSettings: GeofenceSettings = {
  isEnabled: true,
  radius: 120,
  nearGeofenceRadius: 300,
  maxCorrectAddress: 2,
  allowFarFromDestinationTo: [],
};

/** Options for an order that is already picked, for `addOrder` and `addBatch`. Has geofences. */
export const asDelivery = (options: OrderOptions = {}): OrderOptions =>
  merge<OrderOptions>(
    {
      type: 'DELIVERY_SHOPPER',
      settings: { geofenceSettings },
      order: { comment: 'Tocar el timbre del 3. Si no abren, llamar.' },
      form: { header_questions: [] },
      task: {
        storeDepartment: 'Entrega a domicilio',
        description: 'Recoge el pedido ya surtido y llévalo al cliente.',
      },
    },
    options,
  );

/**
 * Has to be an id that `placeOf` knows, or `buildOrder` throws.
 */
const CONDESA = 4;

/** Offered to workers who check in at Condesa, after its picking orders. */
export function defaultDeliveries(now: number): Task[] {
  const build = (number: number, options: OrderOptions) => {
    // Goes round the list, so the consecutive numbers of a batch get different customers.
    const customer = recipients[number % recipients.length];
    const base = {
      storeId: CONDESA,
      customer,
      lines: basket(number),
      settings: stockoutSettings(),
    };
    // Later layers win: the order's options over `base`, and both over the defaults in
    // `asDelivery`. That is how 602 turns the geofences off, and how 603 adds its summary without
    // losing the stockout settings.
    return buildOrder(number, asDelivery(merge<OrderOptions>(base, options)), now);
  };
  const withSummary = {
    isSummaryEnabled: true,
    reattemptSettings: { attemptsPerDay: 2, daysToAttempt: 1 },
  };
  // Sits under `meta`, like `invalidAddress` below. Spreading both into one `order` would keep
  // only the last; `paidBy` uses another key and can be combined with either.
  const withPin = { meta: { pinRequired: true } };
  // The amount is fixed and doesn't follow from the order's lines.
  const paidBy = (payOnDeliveryType: string) => ({
    paymentInfo: {
      paymentMode: 'PAY_ON_DELIVERY',
      payOnDeliveryType,
      paymentStatus: 'PENDING',
      amount: 486.5,
    },
  });
  const invalidAddress = { invalidAddress: true, internalAddressStatus: 'INVALID_ADDRESS' };

  // The numbers also set the pay: batch 611 to 613 gives 95 + 103 + 111 = 309 in total.
  return [
    build(601, { order: { ...withPin, ...paidBy('CARD') }, settings: { whatsappUpdates: true } }),
    build(602, { settings: { geofenceSettings: false } }),
    build(603, { order: { ...paidBy('CASH'), returnStore: true }, settings: withSummary }),
    build(604, { order: { meta: invalidAddress }, settings: withSummary }),
    build(605, { settings: { allowWarnings: true } }),
    ...batchOf([611, 612, 613].map((number) => build(number, {}))),
    ...batchOf(
      [621, 622, 623].map((number) =>
        build(number, { order: { ...withPin, driveToStore: true }, settings: withSummary }),
      ),
    ),
  ];
}

/**
 * Written by hand, so keep it in step with the numbers and options above. Batches are listed under
 * their first number.
 */
export const deliveriesHelp = `Deliveries, offered at Condesa: /dev/assign {questId: "4-order-601"}
  601 PIN, card at the door    602 no geofences       603 summary, cash, back to the store
  604 invalid address          605 fast-track alerts  611 batch of three
  621 batch of three with summary and PIN, collected at the store first
  PINs are printed in the terminal, are listed in /dev/world and last an hour.
  In the address search, "Xochimilco" is too far from every store.`;
