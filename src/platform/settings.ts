import Constants from 'expo-constants';
import type { Settings } from './settings.types';

/** What `app.config.ts` was given when this build was made. */
export const settings = (Constants.expoConfig?.extra ?? {}) as Settings;

export const appVersion = Constants.expoConfig?.version ?? '';
