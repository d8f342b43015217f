import { pause } from '@/lib/pause';
import { FIX_ERROR, FixError } from '@/platform/location/fix';
import { location } from '@/platform/location/location';
import { errorTrack } from '@/services/errors';
import { splitio } from '@/services/flags';
import { getCurrentLocation } from '@/services/location/location';

/** Where a photo was taken, as it is stamped into the photo. */
export type PhotoPosition = {
  coords: { latitude: number; longitude: number; accuracy: number | null };
  /** Milliseconds since the epoch; one way of finding it tells them as a text. */
  timestamp: number | string;
  mocked: boolean;
};

type SearchCallbacks = {
  onFound: (position: PhotoPosition) => void;
  /** No photo can be taken while the search is waited for. */
  onWaiting: (isWaiting: boolean) => void;
  /** The app may not know the position. */
  onDenied: () => void;
  /** Asks for what is missing, and says whether the search may go on. */
  requestAccess: () => Promise<boolean>;
};

/** The flag's name is data. */
const METHOD_FLAG = 'camara_gps_method';

/** A service that fails at once would otherwise be asked without a pause. */
const PAUSE_MS = 1000;

const FIX = { timeoutMs: 5000, maximumAge: 10_000, desiredAccuracy: 100 };
const BEST = 10;

const codeOf = (error: unknown) => (error instanceof FixError ? error.code : undefined);

/** Looks for the position until it is found. The answer ends the search. */
export function searchPosition(callbacks: SearchCallbacks): () => void {
  let isOver = false;
  const method = splitio.getInstance().getTreatment(METHOD_FLAG);

  async function askDevice() {
    let isLowAccuracy = method !== 'geolocation_one';
    callbacks.onWaiting(!isLowAccuracy);
    while (!isOver) {
      try {
        const { coords, timestamp, mock } = await location.getFix({ ...FIX, isLowAccuracy });
        if (!isOver) callbacks.onFound({ coords, timestamp, mocked: mock });
        return;
      } catch (error) {
        if (isOver) return;
        errorTrack(new Error('error-location-comunnity'), { error: 500 });
        callbacks.onWaiting(false);
        if (codeOf(error) === FIX_ERROR.DENIED) return callbacks.onDenied();
        if (codeOf(error) === FIX_ERROR.TIMEOUT) isLowAccuracy = true;
        else if (await callbacks.requestAccess()) await pause(PAUSE_MS);
        else return;
      }
    }
  }

  async function askTracker() {
    callbacks.onWaiting(true);
    while (!isOver) {
      try {
        const found = await getCurrentLocation({ desiredAccuracy: BEST });
        if (isOver || !found) return;
        const { mocked, timestamp, ...coords } = found.location;
        return callbacks.onFound({ coords, timestamp, mocked });
      } catch (error) {
        if (isOver) return;
        if (codeOf(error) === FIX_ERROR.DENIED) return callbacks.onDenied();
        await pause(PAUSE_MS);
      }
    }
  }

  void (method === 'geolocation_two' ? askTracker() : askDevice());
  return () => {
    isOver = true;
  };
}
