import { type SwitchLocationOn } from './locationSwitch.types';

export const switchLocationOn: SwitchLocationOn = async () => {
  throw new Error('Only the settings can do that');
};
