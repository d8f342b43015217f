import type { Brand, Cluster, Retailer, Store } from '../../src/model/Store';
import type { SettingsLevel } from '../../src/model/TaskSettings';
import type { Coordinates } from '../../src/model/wire';

/** A store, plus the location and settings that the API returns separately. */
export type Place = { store: Store; location: Coordinates; settings: SettingsLevel };

const retailers = {
  solana: { id: 1, name: 'Mercado Solana', logoUrl: '' },
  alameda: { id: 2, name: 'Súper Alameda', logoUrl: '' },
  lirio: { id: 3, name: 'Farmacias Lirio', logoUrl: '' },
  kiosco: { id: 4, name: 'Kiosco 24', logoUrl: '' },
} satisfies Record<string, Retailer>;

export const brands = {
  /** The client retailer whose orders are picked in its own app. */
  bellvo: { id: 120, name: 'Bellvo', quorviId: 120 },
  nublar: { id: 201, name: 'Café Nublar', quorviId: 201 },
  rondin: { id: 202, name: 'Galletas Rondín', quorviId: 202 },
  espuma: { id: 203, name: 'Jabones Espuma', quorviId: 203 },
  solana: { id: 204, name: 'Solana a domicilio', quorviId: 204 },
  dastiro: { id: 205, name: 'Dastiro', quorviId: 205 },
  perlanu: { id: 206, name: 'Perlanu', quorviId: 206 },
  /** Its web-form tasks have the phone button. */
  mandado: { id: 5105, name: 'Mandado Express', quorviId: 5105 },
} satisfies Record<string, Brand>;

/** Settings of a store where workers check in and receive orders as invitations. */
const ordersHandler: SettingsLevel = {
  ordersHandler: true,
  ordersHandlerSummary: true,
  requireCheckin: true,
  requireCheckinTo: 'ALL',
  requireCheckout: true,
  enableAutoCheckout: true,
};

const condesaCluster = 12;

/** The app offers the scale only at the store with this number: here, the one in Roma. */
export const SCALE_STORE_NUMBER = '147';

const place = (
  id: number,
  retailer: Retailer,
  neighborhood: string,
  address: string,
  [latitude, longitude]: [number, number],
  settings: SettingsLevel = {},
  clusterId = 0,
): Place => ({
  store: {
    id,
    clusterId,
    name: `${retailer.name} ${neighborhood}`,
    address,
    city: 'Ciudad de México',
    state: 'Ciudad de México',
    neighborhood,
    storeNumber: id === 2 ? SCALE_STORE_NUMBER : String(4000 + id),
    mapUrl: '',
    retailer,
  },
  location: { latitude, longitude },
  settings: { checkinDistance: 1, cancelEnabled: true, ...settings },
});

/** Around the Zócalo, which is also the app's default location. */
export const places: Place[] = [
  place(1, retailers.solana, 'Centro', 'Av. Madero 40', [19.4336, -99.1372]),
  place(2, retailers.solana, 'Roma', 'Álvaro Obregón 121', [19.4187, -99.1608], ordersHandler),
  place(3, retailers.alameda, 'Juárez', 'Londres 96', [19.4262, -99.1592]),
  place(4, retailers.alameda, 'Condesa', 'Tamaulipas 30', [19.4137, -99.1731], ordersHandler, 12),
  place(5, retailers.kiosco, 'Condesa', 'Michoacán 54', [19.4121, -99.1702], ordersHandler, 12),
  place(6, retailers.lirio, 'Tabacalera', 'Av. Juárez 76', [19.4352, -99.1478]),
  place(7, retailers.kiosco, 'Doctores', 'Dr. Lavista 130', [19.4205, -99.1487]),
  place(8, retailers.lirio, 'Merced', 'Corregidora 88', [19.4302, -99.1245]),
  place(9, retailers.alameda, 'Narvarte', 'Dr. Vértiz 640', [19.3985, -99.1531]),
];

export const clusters: Cluster[] = [
  {
    id: condesaCluster,
    name: 'Condesa',
    latitude: 19.4129,
    longitude: -99.1717,
    radius: 600,
    stores: places
      .filter(({ store }) => store.clusterId === condesaCluster)
      .map(({ store: { id, name, address } }) => ({ id, name, address })),
  },
];

export function placeOf(storeId: number): Place | undefined {
  return places.find(({ store }) => store.id === storeId);
}
