import * as ExpoLocation from 'expo-location';
import { withTimeout } from '@/lib/withTimeout';
import { throwTimeout, FIX_ERROR, FixError, fixOf } from './fix';
import { ensureForegroundPermission } from './foregroundPermission';
import { type Fix, type FixOptions, type Location } from './location.types';
import { hasNetworkLocation } from './networkLocation';

async function requestFix({
  maximumAge,
  desiredAccuracy,
  isLowAccuracy,
}: FixOptions): Promise<Fix> {
  if (!(await ensureForegroundPermission())) throw new FixError(FIX_ERROR.DENIED);
  const cached =
    maximumAge > 0 &&
    (await ExpoLocation.getLastKnownPositionAsync({
      maxAge: maximumAge,
      requiredAccuracy: desiredAccuracy,
    }));
  if (cached) return fixOf(cached);
  const { Balanced, High } = ExpoLocation.LocationAccuracy;
  const accuracy = isLowAccuracy && (await hasNetworkLocation()) ? Balanced : High;
  // By default, Android asks for "Google Location Accuracy" at every request, and a refusal fails it.
  return fixOf(
    await ExpoLocation.getCurrentPositionAsync({ accuracy, mayShowUserSettingsDialog: false }),
  );
}

export const location: Location = {
  isEnabled: ExpoLocation.hasServicesEnabledAsync,
  requestPermission: async () => {
    await ensureForegroundPermission();
  },
  getFix: (options) =>
    withTimeout(requestFix(options), options.timeoutMs, throwTimeout).catch((error: unknown) => {
      throw error instanceof FixError ? error : new FixError(FIX_ERROR.UNAVAILABLE);
    }),
};
