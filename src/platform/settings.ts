import Constants from 'expo-constants';
import type { Settings } from './settings.types';

/** The settings that `app.config.ts` resolved at build time. */
export const settings = (Constants.expoConfig?.extra ?? {}) as Settings;

export const appVersion = Constants.expoConfig?.version ?? '';
