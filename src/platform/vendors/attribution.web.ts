import { tellOutside } from '@/platform/vendors/outside';
import { type Attribution } from './attribution.types';

export const attribution: Attribution = {
  start: () => tellOutside('attribution', 'start', {}),
  identify: (userId) => tellOutside('attribution', 'identify', { userId }),
};
