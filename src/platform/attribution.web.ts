import { type Attribution } from '@/platform/attribution.types';
import { tellOutside } from '@/platform/outside';

export const attribution: Attribution = {
  start: () => tellOutside('attribution', 'start', {}),
  identify: (userId) => tellOutside('attribution', 'identify', { userId }),
};
