import { fastStore } from '@/platform/storage/fastStore';

const WAS_ALLOWED = 'POSITION_ALLOWED';

/** `code` of a `GeolocationPositionError`. Any other error means that there is no position now. */
const PERMISSION_DENIED = 1;

/** Whether the worker allowed the last position request. */
export const wasPositionAllowed = () => fastStore.getBoolean(WAS_ALLOWED) === true;

/** Rejects with a `GeolocationPositionError`. */
export const requestPosition = (options?: PositionOptions) =>
  new Promise<GeolocationPosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      (position) => {
        fastStore.set(WAS_ALLOWED, true);
        resolve(position);
      },
      (error) => {
        fastStore.set(WAS_ALLOWED, error.code !== PERMISSION_DENIED);
        reject(error);
      },
      options,
    );
  });
