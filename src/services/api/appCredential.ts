import { k } from '@/services/config';

/** The app's own credential, for calls that are made before or outside a login. */
export const appAuthorization = () =>
  `Basic ${btoa(`${k.servicesKeys.AUTH_BASIC_USER}:${k.servicesKeys.AUTH_BASIC_PASSWORD}`)}`;
