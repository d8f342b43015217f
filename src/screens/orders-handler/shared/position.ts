import { strings } from '@/locales';
import { type Coordinates } from '@/model/wire';
import { showAlert } from '@/platform/dialogs/alert';
import {
  calculateDistance,
  type DeviceLocation,
  getCurrentLocation,
} from '@/services/location/location';
import { store } from '@/store/store';
import { type Desk } from '../handler/desk';

/** "off" when the phone's location services are; "failed" also when the position is made up. */
export async function takePosition(desk: Desk): Promise<DeviceLocation | 'failed' | 'off'> {
  try {
    const result = await getCurrentLocation({ enableHighAccuracy: true, timeout: 30 });
    if (!result) return 'off';
    if (result.location.mocked && !desk.list.ignoreLocation()) return 'failed';
    desk.set({ location: result.location });
    return result.location;
  } catch {
    return 'failed';
  }
}

/** The last one that is known: a list that was just opened has taken none itself. */
export function lastPosition({ get }: Desk): Coordinates | null {
  const { latitude, longitude } = get().location ?? store.getState().user.lastLocation;
  return latitude === undefined || longitude === undefined ? null : { latitude, longitude };
}

/** Links open a list without the store's position; one of its tasks may know it. */
function storePosition({ list }: Desk): Coordinates | null | undefined {
  const { location, store: own } = list.params();
  return location ?? list.quests().find((quest) => quest.store?.id === own.id)?.location;
}

/** Where nobody knows the store's position, the control tower alone decides. */
export function isAtStore(desk: Desk, position: Coordinates): boolean {
  const place = storePosition(desk);
  if (!place || desk.list.ignoreLocation()) return true;
  return calculateDistance(position, place) <= desk.get().checkinDistance;
}

export const tellLocationIsOff = (): void =>
  showAlert(strings.locationRequestTitle, strings.locationRequestMessage);
