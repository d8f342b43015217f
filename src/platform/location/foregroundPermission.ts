import * as ExpoLocation from 'expo-location';

/**
 * Requests the permission only if it is missing. On Android any request can pause the activity,
 * which looks like a return from the background.
 */
export const ensureForegroundPermission = async (): Promise<boolean> =>
  (await ExpoLocation.getForegroundPermissionsAsync()).granted ||
  (await ExpoLocation.requestForegroundPermissionsAsync()).granted;
