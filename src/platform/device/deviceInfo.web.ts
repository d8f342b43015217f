import { fastStore } from '@/platform/storage/fastStore';
import { type DeviceInfo } from './deviceInfo.types';

export const devicePlatform: string = 'web';

const idKey = 'BROWSER_ID';

export const deviceInfo: DeviceInfo = {
  brand: 'browser',
  systemVersion:
    globalThis.navigator?.userAgent?.match(/(?:Chrome|Firefox|Version)\/([\d.]+)/)?.[1] ?? '',
  deviceId: async () => {
    const storedId = fastStore.getString(idKey);
    if (storedId) return storedId;
    const id = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) =>
      byte.toString(16).padStart(2, '0'),
    ).join('');
    fastStore.set(idKey, id);
    return id;
  },
};
