import { settings } from '../settings';

/** An Android emulator reaches the computer it runs on under this address. */
export const backendOrigin = settings.backendUrl || 'http://10.0.2.2:4000';
