import { type Fix } from './location.types';

/** Both targets report a position in this form; only phones know whether it is simulated. */
type Measured = Pick<Fix, 'coords' | 'timestamp'> & { mocked?: boolean };

export const fixOf = ({ coords, timestamp, mocked = false }: Measured): Fix => ({
  coords: {
    latitude: coords.latitude,
    longitude: coords.longitude,
    accuracy: coords.accuracy,
    altitude: coords.altitude,
    heading: coords.heading,
    speed: coords.speed,
  },
  timestamp,
  mock: mocked,
});

export const FIX_ERROR = { DENIED: 1, UNAVAILABLE: 2, TIMEOUT: 408 } as const;

/** Why no position was found; callers tell the cases apart by the code. */
export class FixError extends Error {
  constructor(readonly code: number) {
    super(`No position, code ${code}`);
  }
}

export const throwTimeout = (): never => {
  throw new FixError(FIX_ERROR.TIMEOUT);
};
