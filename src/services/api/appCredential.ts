import { k } from '@/services/config';

/** The app's Basic credential, for requests made without a logged-in worker. */
export const appAuthorization = () =>
  `Basic ${btoa(`${k.servicesKeys.AUTH_BASIC_USER}:${k.servicesKeys.AUTH_BASIC_PASSWORD}`)}`;
