import { strings } from '@/locales';
import { showAlert } from '@/platform/alert';
import { type Coordinates } from '@/model/wire';
import { calculateDistance, type DeviceLocation, getCurrentLocation } from '@/services/location';
import { type Desk } from './desk';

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

/** Links open a list without the store's position; one of its tasks may know it. */
function storePosition({ list }: Desk): Coordinates | null | undefined {
  const { location, store } = list.params();
  return location ?? list.quests().find((quest) => quest.store?.id === store.id)?.location;
}

/** Where nobody knows the store's position, the control tower alone decides. */
export function isAtStore(desk: Desk, position: Coordinates): boolean {
  const store = storePosition(desk);
  if (!store || desk.list.ignoreLocation()) return true;
  return calculateDistance(position, store) <= desk.get().checkinDistance;
}

export const tellLocationIsOff = (): void =>
  showAlert(strings.locationRequestTitle, strings.locationRequestMessage);
