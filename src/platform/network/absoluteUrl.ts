import { backendOrigin } from '@/platform/network/origin';

/** Resolves a URL that starts with "/" against the backend's origin. */
export const absoluteUrl = (address: string, origin = backendOrigin): string =>
  address.startsWith('/') ? origin + address : address;
