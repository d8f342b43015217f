import { settings } from '@/platform/settings';

export const backendOrigin =
  settings.backendUrl || (globalThis.location?.origin ?? 'http://localhost');
