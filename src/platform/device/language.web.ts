import { type GetInterfaceLanguage } from './language.types';

export const getInterfaceLanguage: GetInterfaceLanguage = () =>
  globalThis.navigator?.language ?? '';
