import type { Checkin } from './controlTower';
import { invite, nextOrder } from './offers';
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
  const timer = setInterval(() => {
    for (const task of world.tasks.all()) if (task.status === 'REVIEWING') approve(world, task);
    world.controlTower.checkins.forEach((to) => offer(world, to));
  }, OFFER_INTERVAL_MS);
  return () => clearInterval(timer);
}

function offer(world: World, checkin: Checkin) {
  const { controlTower, tasks } = world;
  const { userId, presence } = checkin;
  if (presence !== 'ready' || tasks.heldBy(userId).some(({ byInvitation }) => byInvitation)) return;
  if (controlTower.active(userId).length || controlTower.ignoredInARow(userId) >= MAX_IGNORED)
    return;
  const order = nextOrder(world, userId);
  if (order) invite(world, userId, order, INVITATION_SECONDS);
}
