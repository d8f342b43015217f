import { backendOrigin } from '@/platform/network/origin';

/** An address that begins with "/" lies on the backend's own origin. */
export const absoluteUrl = (address: string, origin = backendOrigin): string =>
  address.startsWith('/') ? origin + address : address;
