import { getProviderStatusAsync } from 'expo-location';

/**
 * Whether the phone can be located by Wi-Fi and cell towers. Android users can switch that off with
 * "Google Location Accuracy". GPS still works then, but neither low power nor geofences do.
 */
export const hasNetworkLocation = async (): Promise<boolean> =>
  (await getProviderStatusAsync()).networkAvailable !== false;
