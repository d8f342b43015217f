import { relayVendorCall } from '@/platform/vendors/vendorRelay';
import { type Attribution } from './attribution.types';

export const attribution: Attribution = {
  start: () => relayVendorCall('attribution', 'start', {}),
  identify: (userId) => relayVendorCall('attribution', 'identify', { userId }),
};
