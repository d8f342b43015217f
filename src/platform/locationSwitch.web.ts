import { type SwitchLocationOn } from '@/platform/locationSwitch.types';

export const switchLocationOn: SwitchLocationOn = async () => {
  throw new Error('Only the settings can do that');
};
