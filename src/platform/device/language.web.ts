import { type GetInterfaceLanguage, type GetTimeZone } from './language.types';

export const getInterfaceLanguage: GetInterfaceLanguage = () =>
  globalThis.navigator?.language ?? '';

export const getTimeZone: GetTimeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone;
