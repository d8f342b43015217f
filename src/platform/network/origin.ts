import { settings } from '../settings';

/** 10.0.2.2 is the host machine as seen from the Android emulator. */
export const backendOrigin = settings.backendUrl || 'http://10.0.2.2:4000';
