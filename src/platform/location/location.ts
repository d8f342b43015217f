import * as Device from 'expo-location';
import { withTimeout } from '@/lib/withTimeout';
import { throwTimeout, FIX_ERROR, FixError, fixOf } from './fix';
import { type Fix, type FixOptions, type Location } from './location.types';

async function measure({ maximumAge, desiredAccuracy, isLowAccuracy }: FixOptions): Promise<Fix> {
  const permission = await Device.requestForegroundPermissionsAsync();
  if (!permission.granted) throw new FixError(FIX_ERROR.DENIED);
  const known =
    maximumAge > 0 &&
    (await Device.getLastKnownPositionAsync({
      maxAge: maximumAge,
      requiredAccuracy: desiredAccuracy,
    }));
  const { Balanced, High } = Device.LocationAccuracy;
  return fixOf(
    known || (await Device.getCurrentPositionAsync({ accuracy: isLowAccuracy ? Balanced : High })),
  );
}

export const location: Location = {
  isEnabled: Device.hasServicesEnabledAsync,
  requestPermission: async () => {
    await Device.requestForegroundPermissionsAsync();
  },
  getFix: (options) =>
    withTimeout(measure(options), options.timeoutMs, throwTimeout).catch((error: unknown) => {
      throw error instanceof FixError ? error : new FixError(FIX_ERROR.UNAVAILABLE);
    }),
};
