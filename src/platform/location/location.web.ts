import { withTimeout } from '@/lib/withTimeout';
import { fastStore } from '@/platform/storage/fastStore';
import { settings } from '../settings';
import { throwTimeout, FIX_ERROR, FixError, fixOf } from './fix';
import { type Fix, type Location } from './location.types';
import { requestPosition } from './requestPosition.web';
import { watchedPosition } from './watchedPosition.web';

/** Browsers cannot detect mock locations; development builds can set a flag instead. */
const isSimulated = () => settings.devTools && fastStore.getBoolean('SIMULATED_POSITION') === true;

export const browserFix = ({ coords, timestamp }: GeolocationPosition): Fix =>
  fixOf({ coords, timestamp, mocked: isSimulated() });

const codes: Readonly<Record<number, number>> = { 1: FIX_ERROR.DENIED, 3: FIX_ERROR.TIMEOUT };

const requestFix = (options: PositionOptions) =>
  requestPosition(options).then(browserFix, ({ code }: GeolocationPositionError) => {
    throw new FixError(codes[code] ?? FIX_ERROR.UNAVAILABLE);
  });

/** How long to wait for a fresh position before using the watched one. */
const FRESH_FIX_WAIT_MS = 300;

/**
 * While a watch is active, Chromium does not call back `getCurrentPosition` until the position
 * changes, so the request would time out for a worker who is standing still.
 */
const watchedFix = () =>
  new Promise<Fix>((resolve) => {
    setTimeout(() => {
      const position = watchedPosition.latest();
      if (position) resolve(browserFix(position));
    }, FRESH_FIX_WAIT_MS);
  });

export const location: Location = {
  isEnabled: async () => 'geolocation' in navigator,
  // Browsers only prompt when a position is requested.
  requestPermission: async () => {},
  // The browser's own timeout does not run while the permission prompt is open.
  getFix: ({ timeoutMs, maximumAge, isLowAccuracy }) =>
    withTimeout(
      Promise.race([
        requestFix({ timeout: timeoutMs, maximumAge, enableHighAccuracy: !isLowAccuracy }),
        watchedFix(),
      ]),
      timeoutMs,
      throwTimeout,
    ),
};
