import { brands } from './city';
import { batchOf, buildOrder, type OrderOptions, type Task } from './defaultTasks';
import { asDelivery } from './deliveries';

export const clientAppPath = '/client-app';

/** Options for an order that is picked in Bellvo's app. `token` names the order to that app. */
const asClientOrder = (token: string): OrderOptions => ({
  type: 'BELLVO_SHOPPER',
  brand: brands.bellvo,
  order: { deepLinkBaseUrl: clientAppPath, encryptedToken: token },
  form: { header_questions: [] },
});

export const defaultClientOrders = (now: number): Task[] => [
  ...batchOf([581, 582].map((number) => buildOrder(number, asClientOrder(`bv-${number}`), now))),
  buildOrder(583, asDelivery({ task: { cartaPorte: true } }), now),
];
