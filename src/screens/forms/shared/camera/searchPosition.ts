import { pause } from '@/lib/pause';
import { FIX_ERROR, FixError } from '@/platform/location/fix';
import { location } from '@/platform/location/location';
import { errorTrack } from '@/services/errors';
import { splitio } from '@/services/flags';
import { getCurrentLocation } from '@/services/location/location';

/** The position that is written to a photo's EXIF data. */
export type PhotoPosition = {
  coords: { latitude: number; longitude: number; accuracy: number | null };
  /** Epoch milliseconds. One of the location methods reports it as a string. */
  timestamp: number | string;
  mocked: boolean;
};

type SearchCallbacks = {
  onFound: (position: PhotoPosition) => void;
  /** The shutter is hidden while `isWaiting` is true. */
  onWaiting: (isWaiting: boolean) => void;
  /** The location permission was denied. */
  onDenied: () => void;
  /** Requests any missing permissions. Resolves to whether the search can continue. */
  requestAccess: () => Promise<boolean>;
};

/** The feature flag is really spelled this way. */
const METHOD_FLAG = 'camara_gps_method';

/** Keeps a location service that fails immediately from being retried in a tight loop. */
const RETRY_DELAY_MS = 1000;

const FIX_OPTIONS = { timeoutMs: 5000, maximumAge: 10_000, desiredAccuracy: 100 };
const HIGH_ACCURACY_M = 10;

const codeOf = (error: unknown) => (error instanceof FixError ? error.code : undefined);

/** Retries until it gets a position. Returns a function that cancels the search. */
export function searchPosition(callbacks: SearchCallbacks): () => void {
  let isCancelled = false;
  const method = splitio.getInstance().getTreatment(METHOD_FLAG);

  async function locateWithDevice() {
    let isLowAccuracy = method !== 'geolocation_one';
    callbacks.onWaiting(!isLowAccuracy);
    while (!isCancelled) {
      try {
        const { coords, timestamp, mock } = await location.getFix({
          ...FIX_OPTIONS,
          isLowAccuracy,
        });
        if (!isCancelled) callbacks.onFound({ coords, timestamp, mocked: mock });
        return;
      } catch (error) {
        if (isCancelled) return;
        errorTrack(new Error('error-location-comunnity'), { error: 500 });
        callbacks.onWaiting(false);
        if (codeOf(error) === FIX_ERROR.DENIED) return callbacks.onDenied();
        if (codeOf(error) === FIX_ERROR.TIMEOUT) isLowAccuracy = true;
        else if (await callbacks.requestAccess()) await pause(RETRY_DELAY_MS);
        else return;
      }
    }
  }

  async function locateWithTracker() {
    callbacks.onWaiting(true);
    while (!isCancelled) {
      try {
        const found = await getCurrentLocation({ desiredAccuracy: HIGH_ACCURACY_M });
        if (isCancelled || !found) return;
        const { mocked, timestamp, ...coords } = found.location;
        return callbacks.onFound({ coords, timestamp, mocked });
      } catch (error) {
        if (isCancelled) return;
        if (codeOf(error) === FIX_ERROR.DENIED) return callbacks.onDenied();
        await pause(RETRY_DELAY_MS);
      }
    }
  }

  void (method === 'geolocation_two' ? locateWithTracker() : locateWithDevice());
  return () => {
    isCancelled = true;
  };
}
