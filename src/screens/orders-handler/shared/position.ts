import { type Coordinates } from '@/model/wire';
import { findPosition, type NoPosition } from '@/services/location/findPosition';
import { calculateDistance, type DeviceLocation, locationOf } from '@/services/location/location';
import { store } from '@/store/store';
import { type OrdersHandlerContext } from '../handler/context';

export async function requestPosition(
  context: OrdersHandlerContext,
): Promise<DeviceLocation | NoPosition | 'mocked'> {
  const found = await findPosition();
  if (typeof found === 'string') return found;
  if (found.mocked && !context.list.ignoreLocation()) return 'mocked';
  context.set({ location: found });
  return found;
}

/**
 * The whole `DeviceLocation`, as the control tower also reads `mocked`. Falls back to Redux, because
 * a newly opened list has no position yet.
 */
export const lastPosition = ({ get }: OrdersHandlerContext): Coordinates | null =>
  get().location ?? lastKnownPosition();

export function lastKnownPosition(): DeviceLocation | null {
  const {
    latitude,
    longitude,
    accuracy = null,
    mocked = false,
    timestamp = 0,
  } = store.getState().user.lastLocation;
  if (latitude === undefined || longitude === undefined) return null;
  return locationOf({ coords: { latitude, longitude, accuracy }, mock: mocked, timestamp });
}

/** A deep link opens the list without the store's position; one of its tasks may have it. */
function storePosition({ list }: OrdersHandlerContext): Coordinates | null | undefined {
  const { location, store: listStore } = list.params();
  return location ?? list.quests().find((quest) => quest.store?.id === listStore.id)?.location;
}

/** If the store's position is unknown, the check is left to the control tower. */
export function isAtStore(context: OrdersHandlerContext, position: Coordinates): boolean {
  const place = storePosition(context);
  if (!place || context.list.ignoreLocation()) return true;
  return calculateDistance(position, place) <= context.get().checkinDistance;
}
