import { enableNetworkProviderAsync } from 'expo-location';
import { Platform } from 'react-native';
import { type SwitchLocationOn } from './locationSwitch.types';

const REFUSED = 'ERR_LOCATION_SETTINGS_UNSATISFIED';

export const switchLocationOn: SwitchLocationOn = async () => {
  if (Platform.OS !== 'android') throw new Error('Only the settings can do that');
  try {
    await enableNetworkProviderAsync();
    return true;
  } catch (error) {
    if ((error as { code?: string }).code === REFUSED) return false;
    throw error;
  }
};
