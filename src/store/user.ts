import { type Coordinates } from '@/model/wire';
import { createSliceReducer, thunkCreator } from './slice';

/** A position as the location service gives it, and what the app notes with it. */
export type LastLocation = Coordinates & {
  accuracy?: number | null;
  mocked: boolean;
  /** Latitude and longitude as one text. */
  coords: string;
  /** Milliseconds since the epoch. */
  timestamp: number;
};

export type UserState = {
  lastLocation: Partial<LastLocation>;
  /**
   * Until when an arrival may be marked away from the drop-off point: milliseconds since the epoch
   * as a text. The empty record is no time.
   */
  geolocationFallback: string | Record<string, never>;
};

type Payloads = {
  SET_LAST_LOCATION: UserState['lastLocation'];
  SET_GEOLOCATION_FALLBACK: UserState['geolocationFallback'];
};

const actionTypes = {
  SET_LAST_LOCATION: 'SET_LAST_LOCATION',
  SET_GEOLOCATION_FALLBACK: 'SET_GEOLOCATION_FALLBACK',
} as const;

const send = thunkCreator<Payloads>();

export const UserActions = {
  actionTypes,

  setLocation: (location: Coordinates & { accuracy?: number | null }, mocked: boolean) =>
    send('SET_LAST_LOCATION', {
      ...location,
      mocked,
      coords: `${location.latitude}, ${location.longitude}`,
      timestamp: Date.now(),
    }),

  setGeolocationFallback: (value: UserState['geolocationFallback']) =>
    send('SET_GEOLOCATION_FALLBACK', value),
};

export const UserReducer = createSliceReducer<UserState, Payloads>(
  { lastLocation: {}, geolocationFallback: {} },
  {
    SET_LAST_LOCATION: (state, lastLocation) => ({ ...state, lastLocation }),
    SET_GEOLOCATION_FALLBACK: (state, geolocationFallback) => ({ ...state, geolocationFallback }),
  },
);
