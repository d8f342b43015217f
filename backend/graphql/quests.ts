/*
 * Answers the quest service's queries from the tasks held in the world. Resolvers first narrow the
 * tasks by store, worker, status or type, then pass them through toQuest, which shapes a task for
 * the worker who is asking. getStores instead condenses the open tasks of each nearby place into
 * one listing. Nothing is cached here, so each query sees the current tasks.
 */
import { distanceBetween } from '../../src/lib/distance';
import type { Quest, StoreListing } from '../../src/model/Quest';
import { reserveLimitOf } from '../world/accounts/ranking';
import { placeOf, places } from '../world/city';
import type { Task } from '../world/defaultTasks';
import { isLocked } from '../world/onboarding/courses';
import { isShift, oneTaskPerSlot } from '../world/shifts';
import { questFor } from '../world/tasks';
import { hasTaskType } from '../world/taskTypes';
import { hour, utc } from '../world/time';
import type { World } from '../world/world';

/**
 * The schema accepts more arguments than these query types name; the resolvers ignore the others.
 */
type StoreQuery = { id: number; userId: string; userTypeId: number };
type StoresQuery = {
  latitude: number;
  longitude: number;
  distance: number;
  userId: string;
  questTypes?: string[];
};
type PendingQuery = { storeId: number };

/**
 * An IN_PROGRESS task is listed only for the worker who holds it, as the filter in questsByStore
 * adds.
 */
const listedStatuses = ['OPEN', 'RESERVED', 'IN_PROGRESS'];

/** Root resolvers of the quest service. */
export function questsRoot(world: World) {
  // The worker who asks and the worker who holds the reservation are looked up separately, as they
  // may differ. A task locked by courses also gets the fields of a stack of one quest; otherwise
  // the spread adds nothing.
  const toQuest = (task: Task, userId: string): Quest => ({
    ...questFor(world.workers.get(userId), task, world.workers.get(task.reservation?.userId ?? '')),
    ...(isLocked(world, task, userId) && {
      stackType: 'mandatoryCourses',
      totalQuests: 1,
      totalAmount: task.rewardAmount,
    }),
  });

  const atStore = (storeId: number) =>
    world.tasks.all().filter((task) => task.store?.id === storeId);

  // The worker's country decides which task types exist for them; an unknown worker is treated as
  // being in MX.
  const offeredAt = (storeId: number, userId: string) => {
    const country = world.workers.get(userId)?.profile.country ?? 'MX';
    return atStore(storeId).filter(({ type }) => hasTaskType(country, type));
  };

  /** Orders are not listed until reserved: workers get them as invitations. */
  const questsByStore = ({ id, userId, userTypeId }: StoreQuery): Quest[] =>
    oneTaskPerSlot(offeredAt(id, userId), userId)
      .filter((task) => task.userTypes?.includes(userTypeId))
      .filter((task) => !task.byInvitation || task.reservation?.userId === userId)
      .filter(
        (task) =>
          listedStatuses.includes(task.status) &&
          (task.status !== 'IN_PROGRESS' || task.reservation?.userId === userId),
      )
      .map((task) => toQuest(task, userId));

  /** Unassigned orders. "Next slot" means delivery starts within two hours. */
  const pending = ({ storeId }: PendingQuery) =>
    atStore(storeId).filter((task) => task.byInvitation && task.status === 'OPEN');
  // Times are compared as text, so both must have the same sortable format. At 10:00 the limit is
  // 12:00: a window starting at 11:30 counts, one at 12:00 does not, and one that has already
  // started does.
  const isInNextSlot = ({ pickingAndDelivery }: Task) =>
    (pickingAndDelivery?.deliveryWindowStartTime ?? '') < utc(Date.now() + 2 * hour);

  return {
    getStores(query: StoresQuery): StoreListing[] {
      // The app sends the enabled filters as one comma-separated string.
      const types = (query.questTypes ?? []).flatMap((names) => names.split(','));
      // The query itself serves as the point to measure from, since it has a latitude and
      // longitude. Sorting comes before flatMap, which keeps the order, so listings run from
      // nearest to farthest.
      return places
        .map((place) => ({ place, distance: distanceBetween(place.location, query) }))
        .filter(({ distance }) => distance <= query.distance)
        .sort((a, b) => a.distance - b.distance)
        .flatMap(({ place, distance }) => {
          const tasks = offeredAt(place.store.id, query.userId).filter(
            (task) => task.status === 'OPEN' && matchesTypes(task, types),
          );
          // The first matching task lends the listing its type and brand.
          const [first] = tasks;
          // An empty array makes flatMap drop the place, and also keeps Math.max below from
          // running on no values.
          if (!first) return [];
          // The best single reward at the store, not the sum. A task without a reward counts as 0.
          const reward = Math.max(...tasks.map((task) => task.rewardAmount ?? 0));
          return {
            store: first.store ?? place.store,
            location: place.location,
            type: first.type,
            distance,
            reward,
            availableReservations: Math.min(tasks.length, reserveLimitOf(world, query.userId)),
            brand: first.brand,
          };
        });
    },
    getQuestsByStore: questsByStore,
    GetEligibleQuestsByStore: questsByStore,
    // The date must be written the way slotStartTime begins, because it is matched as a prefix.
    // Tasks without a slot drop out.
    getReservationsByStoreByDate: ({ storeId, date }: { storeId: number; date: string }) =>
      atStore(storeId)
        .filter((task) => task.reservationInfo?.slotStartTime?.startsWith(date))
        .filter((task) => task.status === 'OPEN')
        .map((task) => toQuest(task, '')),
    // Status is not checked, so a shift appears here whatever its state, as long as the worker
    // holds it.
    getReservationsByUser: ({ userId }: { userId: string }) =>
      world.tasks
        .all()
        .filter((task) => isShift(task) && task.reservation?.userId === userId)
        .map((task) => toQuest(task, userId)),
    // Held tasks come before preassigned ones.
    getQuestsByUser: ({ userId }: { userId: string }) =>
      [...world.tasks.heldBy(userId), ...world.tasks.preassignedTo(userId)].map((task) =>
        toQuest(task, userId),
      ),
    getQuest({ id, userId }: { id: string; userId: string }) {
      const task = world.tasks.find(id);
      return task ? toQuest(task, userId) : null;
    },
    getMetaByStore({ storeId }: { storeId: number }) {
      const place = placeOf(storeId);
      // Null for an unknown store, which the schema permits.
      return place ? { id: storeId, meta: { store: place.settings, brand: {} } } : null;
    },
    getPendingQuestsByStoreUser: pending,
    getPendingQuestsNextSlotByStoreUser: (query: PendingQuery) =>
      pending(query).filter(isInNextSlot),
  };
}

/** BOOKING matches only shifts; every other search excludes them. */
function matchesTypes(task: Task, types: string[]): boolean {
  // Tested first, so BOOKING wins even when other names come with it.
  if (types.includes('BOOKING')) return task.type === 'RESERVATION';
  // Dummy tasks match no search either, not even ALL, so a store with nothing else open gets no
  // listing.
  if (task.type === 'RESERVATION' || task.type === 'Dummy') return false;
  // "ALL" matches everything only on its own; next to type names it is just the master toggle.
  return types.join() === 'ALL' || types.includes(task.type);
}
