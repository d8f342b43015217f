import { type Fix } from './location.types';

/** The shape shared by expo-location and the Geolocation API. Only phones report `mocked`. */
type RawPosition = Pick<Fix, 'coords' | 'timestamp'> & { mocked?: boolean };

export const fixOf = ({ coords, timestamp, mocked = false }: RawPosition): Fix => ({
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

/** A failed position request. `code` is one of `FIX_ERROR`. */
export class FixError extends Error {
  constructor(readonly code: number) {
    super(`No position, code ${code}`);
  }
}

export const throwTimeout = (): never => {
  throw new FixError(FIX_ERROR.TIMEOUT);
};
