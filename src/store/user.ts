import { type Coordinates } from '@/model/wire';
import { createSliceReducer, thunkCreator } from './slice';

/** A GPS position, with the fields that the app adds. */
export type LastLocation = Coordinates & {
  accuracy?: number | null;
  mocked: boolean;
  /** "latitude, longitude". */
  coords: string;
  /** Milliseconds since the epoch. */
  timestamp: number;
};

export type UserState = {
  lastLocation: Partial<LastLocation>;
  /**
   * Until when an arrival can be marked away from the drop-off point, as epoch milliseconds in a
   * string; `{}` when not set.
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
