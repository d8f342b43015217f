import type { Checkin } from './controlTower';
import { stockoutSettings } from './defaultTasks';
import { geofenceSettings } from './deliveries';
import { invite, nextOrder } from './offers';
import { addOrder } from './orderBuilder';
import { approve } from './submissions';
import type { World } from './world';

const OFFER_INTERVAL_MS = 20_000;
const INVITATION_SECONDS = 60;
const MAX_IGNORED = 3;

/**
 * For manual testing: periodically approves submitted tasks and offers orders to checked-in workers.
 * Returns a stop function.
 */
export function offerOrders(world: World): () => void {
  // The first offers show the most: an order with chat, replacements and a PIN in Roma, and a
  // delivery with a PIN at Condesa.
  const picking = addOrder(world, {
    settings: { ...stockoutSettings(), geofenceSettings },
    order: { meta: { pinRequired: true } },
    task: { rewardAmount: 135 },
  });
  const first = [picking.id, '4-order-601'];
  const timer = setInterval(() => {
    for (const task of world.tasks.all()) if (task.status === 'REVIEWING') approve(world, task);
    world.controlTower.checkins.forEach((to) => offer(world, to, first));
  }, OFFER_INTERVAL_MS);
  return () => clearInterval(timer);
}

function offer(world: World, checkin: Checkin, first: string[]) {
  const { controlTower, tasks } = world;
  const { userId, presence } = checkin;
  if (presence !== 'ready' || tasks.heldBy(userId).some(({ byInvitation }) => byInvitation)) return;
  if (controlTower.active(userId).length || controlTower.ignoredInARow(userId) >= MAX_IGNORED)
    return;
  const order = nextOrder(world, userId, first);
  if (order) invite(world, userId, order, INVITATION_SECONDS);
}
