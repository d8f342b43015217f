import { settings } from '../settings';

export const backendOrigin =
  settings.backendUrl || (globalThis.location?.origin ?? 'http://localhost');
