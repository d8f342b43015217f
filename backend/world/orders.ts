import type { OrderDetail, PickingAndDelivery } from '../../src/model/Quest';
import type { Coordinates } from '../../src/model/wire';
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

const line = (
  sku: string,
  shortName: string,
  quantity: number,
  unit: string,
  aisle: string,
): OrderDetail => ({
  sku,
  shortName,
  longName: shortName,
  quantity,
  unit,
  aisle,
  imageUrl: '',
  thumbnailUrl: '',
});

/** Valid EAN-13 codes, so that a scanner reads them. */
export const groceries: OrderDetail[] = [
  line('7501000100019', 'Café molido 250 g', 1, 'PZ', '4'),
  line('7501000100026', 'Galletas de avena 6 pzs', 2, 'PZ', '5'),
  line('7501000100033', 'Leche entera 1 L', 3, 'PZ', '9'),
  line('2001230000004', 'Jitomate saladet', 1.5, 'KG', '1'),
];

/** An order due for delivery within two hours. */
export function order(number: number, customer: Customer, now: number): PickingAndDelivery {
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
    orderDetails: groceries,
    orderInfo: {
      size: 'M',
      totalAmount: 312.4,
      totalLineItems: groceries.length,
      totalQuantity: 7.5,
      totalVolume: 12,
      totalWeight: 5.2,
    },
    paymentInfo: {
      payOnDeliveryType: '',
      paymentMode: 'ONLINE',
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
