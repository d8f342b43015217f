import { emit, type World } from './world';

/** Reserves an accepted order and emits the outcome: another worker may have been faster. */
export function resolveAcceptance(world: World, userId: string, questId: string) {
  const [first] = world.tasks.byReference(questId);
  const payload = { questId, storeId: first?.store?.id, userId };
  try {
    world.tasks.reserve(questId, userId);
    emit(world, userId, 'quest_reserved', payload);
  } catch {
    const message = 'La tarea ya fue tomada por otra persona.';
    emit(world, userId, 'quest_not_reserved', { ...payload, message });
  }
}

/** Auto-assigns an order, without an invitation. */
export function assign(world: World, userId: string, order: string) {
  const questId = world.tasks.offerReference(order);
  world.tasks.reserve(questId, userId);
  emit(world, userId, 'auto_task_assignment', { questId, userId });
}

/** Offers an order. The channel event makes the app fetch its invitations. */
export function invite(
  world: World,
  userId: string,
  order: string,
  secondsLeft: number,
  injecting = false,
) {
  const questId = world.tasks.offerReference(order);
  const invitation = world.controlTower.invite(userId, questId, secondsLeft, injecting);
  emit(world, userId, 'new_task_assignment', { questId, userId });
  return invitation;
}

/** An open order at the worker's check-in: one not yet offered to them, those in `first` first. */
export function nextOrder(world: World, userId: string, first: string[] = []): string | undefined {
  const { controlTower, tasks } = world;
  const checkin = controlTower.checkins.get(userId);
  if (!checkin) return undefined;
  const open = tasks
    .all()
    .filter((task) => task.byInvitation && task.status === 'OPEN')
    .filter((task) => controlTower.covers(checkin, task.store?.id ?? 0))
    .map(({ id }) => tasks.offerReference(id));
  const offered = controlTower.invitations
    .filter((invitation) => invitation.userId === userId)
    .map(({ questId }) => questId);
  const queue = [...first.filter((questId) => open.includes(questId)), ...open];
  return queue.find((questId) => !offered.includes(questId)) ?? queue[0];
}
