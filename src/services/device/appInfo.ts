import { strings } from '@/locales';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { putRequest } from '@/services/api/clients';
import { k } from '@/services/config';

let lastAppInfoJson = '';

/**
 * Sends the app version and device info to the backend: once per app run, and again whenever the
 * backend's copy (`appInfo`) changes.
 */
export function maybeUpdateUserAppInfo(appInfo: unknown): void {
  const json = JSON.stringify(appInfo) ?? 'none';
  if (json === lastAppInfoJson) return;
  lastAppInfoJson = json;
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
