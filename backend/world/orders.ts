import type { OrderProduct } from '../../src/model/Product';
import type { OrderDetail, PickingAndDelivery } from '../../src/model/Quest';
import type { Coordinates } from '../../src/model/wire';
import { catalogueSkus, listedProduct, skus } from './catalogue';
import { hour, minute, utc } from './time';

export type Customer = { name: string; address: string; phoneNumber: string; at: Coordinates };

export const customers: Customer[] = [
  {
    name: 'Lucía Herrera',
    address: 'Orizaba 101, Roma Norte',
    phoneNumber: '+525510009001',
    at: { latitude: 19.4172, longitude: -99.1583 },
  },
  {
    name: 'Mateo Ríos',
    address: 'Durango 215, Roma Norte',
    phoneNumber: '+525510009002',
    at: { latitude: 19.4209, longitude: -99.1652 },
  },
  {
    name: 'Sofía Nava',
    address: 'Amsterdam 82, Condesa',
    phoneNumber: '+525510009003',
    at: { latitude: 19.4139, longitude: -99.1689 },
  },
];

/** An order line: a catalogue product, with any field overridden. */
export type Line = Partial<OrderProduct> & { sku: string };

/** The default order. */
export const groceries: Line[] = [
  { sku: skus.coffee, quantity: 1 },
  { sku: skus.cookies, quantity: 2 },
  { sku: skus.milk, quantity: 3 },
  { sku: skus.tomato, quantity: 1.5 },
];

/** A longer order with every kind of line. */
export const weeklyShop: Line[] = [
  { sku: skus.tomato, quantity: 1.5, comments: 'Maduros, son para salsa' },
  { sku: skus.avocado, quantity: 0.8, alternative_quantity: 4 },
  { sku: skus.beef, quantity: 0.75, comments: 'En rebanadas delgadas' },
  { sku: skus.cheese, quantity: 0.45 },
  { sku: skus.rice, quantity: 2 },
  { sku: skus.oliveOil, quantity: 1 },
  { sku: skus.coffee, quantity: 1 },
  { sku: skus.water, quantity: 6 },
  { sku: skus.milk, quantity: 4 },
  { sku: skus.yogurt, quantity: 2 },
  { sku: skus.soap, quantity: 1 },
];

/** Milk, which the orders of a batch then share, and five products that depend on `seed`. */
export function basket(seed: number): Line[] {
  const others = catalogueSkus.filter((sku) => sku !== skus.milk);
  const picks = [0, 1, 2, 3, 4].map((index) => ({
    sku: others[(seed * 7 + index * 11) % others.length] ?? '',
    quantity: 1 + ((seed + index) % 3),
  }));
  return [{ sku: skus.milk, quantity: 2 }, ...picks];
}

export function productOf(line: Line): OrderProduct {
  const listed = listedProduct(line.sku);
  const attributes = { units: 'PZ', upc: line.sku, ...listed?.attributes, ...line.attributes };
  const defaults = { id: line.sku, name: line.sku, quantity: 1, comments: '' };
  return { ...defaults, ...listed, ...line, attributes };
}

const detailOf = ({
  sku,
  name,
  quantity,
  aisle,
  image,
  attributes,
}: OrderProduct): OrderDetail => ({
  sku,
  shortName: name,
  longName: name,
  quantity,
  unit: attributes?.units === 'KGM' ? 'KG' : 'PZ',
  aisle,
  imageUrl: image?.large ?? '',
  thumbnailUrl: image?.small ?? '',
});

/** An order due for delivery within two hours. */
export function order(
  number: number,
  customer: Customer,
  now: number,
  lines = groceries,
): PickingAndDelivery {
  const products = lines.map(productOf);
  const total = (perUnit: (product: OrderProduct) => number) =>
    Number(products.reduce((sum, p) => sum + perUnit(p) * (p.quantity ?? 0), 0).toFixed(2));
  return {
    comment: number % 2 ? 'Por favor, jitomates maduros' : '',
    checkoutNote: `Nota ${number}`,
    cashierBarcode: `${900000000000 + number}`,
    quorviOrderId: String(70000 + number),
    deepLinkBaseUrl: '',
    deliveryType: 'STANDARD',
    storeArrivalTime: utc(now + 20 * minute),
    pickupWindowStartTime: utc(now + 20 * minute),
    pickupWindowEndTime: utc(now + hour),
    deliveryWindowStarTime: utc(now + hour),
    deliveryWindowStartTime: utc(now + hour),
    deliveryWindowEndTime: utc(now + 2 * hour),
    dropOffLocation: customer.at,
    reverseGeolocation: customer.at,
    encryptedToken: '',
    externalDeliveryId: `E-${number}`,
    externalOrderId: `SOL-${number}`,
    customerInfo: {
      name: customer.name,
      address: customer.address,
      phoneNumber: customer.phoneNumber,
    },
    driveToStore: false,
    returnStore: false,
    orderDetails: products.map(detailOf),
    orderInfo: {
      size: 'M',
      totalAmount: total(({ attributes }) => attributes?.suggested_price ?? 0),
      totalLineItems: products.length,
      totalQuantity: total(() => 1),
      totalVolume: 12,
      totalWeight: 5.2,
    },
    paymentInfo: {
      payOnDeliveryType: '',
      paymentMode: 'PAY_ONLINE',
      paymentStatus: 'PAID',
      amount: 0,
    },
    allowResubmission: false,
    ignoreDropOffValidation: false,
    additionalData: {},
    splittedFlow: false,
    meta: {
      pinRequired: false,
      invalidAddress: false,
      internalAddressStatus: 'VALID_ADDRESS',
      internalAddressId: 90000 + number,
      allowSkipGeofence: true,
    },
  };
}
