import { withTimeout } from '@/lib/withTimeout';
import { fastStore } from '@/platform/storage/fastStore';
import { settings } from '../settings';
import { throwTimeout, FIX_ERROR, FixError, fixOf } from './fix';
import { type Fix, type Location } from './location.types';
import { watchedPosition } from './watchedPosition.web';

/** No browser tells a simulated position from a real one; a development build can be told to. */
const isSimulated = () => settings.devTools && fastStore.getBoolean('SIMULATED_POSITION') === true;

export const browserFix = ({ coords, timestamp }: GeolocationPosition): Fix =>
  fixOf({ coords, timestamp, mocked: isSimulated() });

const codes: Readonly<Record<number, number>> = { 1: FIX_ERROR.DENIED, 3: FIX_ERROR.TIMEOUT };

const measure = (options: PositionOptions) =>
  new Promise<Fix>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      (position) => resolve(browserFix(position)),
      ({ code }) => reject(new FixError(codes[code] ?? FIX_ERROR.UNAVAILABLE)),
      options,
    );
  });

/** How long a changed position takes to arrive. */
const NEWS_MS = 300;

/**
 * While somebody follows the position, Chromium leaves other questions about it unanswered until it
 * changes: whoever stands still would wait in vain.
 */
const unchanged = () =>
  new Promise<Fix>((resolve) => {
    setTimeout(() => {
      const known = watchedPosition.latest();
      if (known) resolve(browserFix(known));
    }, NEWS_MS);
  });

export const location: Location = {
  isEnabled: async () => 'geolocation' in navigator,
  // The browser asks by itself when a position is wanted, and in no other way.
  requestPermission: async () => {},
  // Its own time-out does not count while the worker looks at that question.
  getFix: ({ timeoutMs, maximumAge, isLowAccuracy }) =>
    withTimeout(
      Promise.race([
        measure({ timeout: timeoutMs, maximumAge, enableHighAccuracy: !isLowAccuracy }),
        unchanged(),
      ]),
      timeoutMs,
      throwTimeout,
    ),
};
