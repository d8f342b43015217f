import { strings } from '@/locales';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { putRequest } from '@/services/api/clients';
import { k } from '@/services/config';

let lastSeen = '';

/**
 * Tells the backend which app and device the worker uses: once in every run, and again when its
 * own copy has changed since the last look.
 */
export function maybeUpdateUserAppInfo(appInfo: unknown): void {
  const seen = JSON.stringify(appInfo) ?? 'none';
  if (seen === lastSeen) return;
  lastSeen = seen;
  void sendAppInfo();
}

async function sendAppInfo() {
  const appInfo = {
    version: k.device.APP_VERSION,
    platform: k.device.PLATFORM,
    language: strings.language,
    brand: deviceInfo.brand,
    systemVersion: deviceInfo.systemVersion,
    deviceId: await deviceInfo.deviceId(),
  };
  await putRequest(k.api.USER_APP_INFO, { appInfo });
}
