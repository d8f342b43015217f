import { strings } from '@/locales';
import { startKeyboardManager } from '@/platform/keyboard/keyboardManager';
import { attribution } from '@/platform/vendors/attribution';
import { push } from '@/platform/vendors/push';
import { sessionRecorder } from '@/platform/vendors/sessionRecorder';
import { startAnalytics } from '@/services/analytics';
import { k } from '@/services/config';
import { Tiksa } from '@/services/device/time';
import { startErrorReports, tryEach } from '@/services/errors';
import { splitio } from '@/services/flags';
import { getAccessToken } from '@/services/storage/storage';

/** By then the first screen has rendered, even on a slow phone. */
const CLIENTS_DEADLINE_MS = 5000;

/**
 * Loads the large SDKs after the first paint. Error reports and analytics events are queued until
 * then.
 */
export function loadVendorClients(): void {
  void splitio.initSDK();
  void startErrorReports();
  void startAnalytics();
}

/** Starts the third-party services without awaiting any of them. */
export function startServices(): void {
  const { servicesKeys, stores } = k;
  setTimeout(loadVendorClients, CLIENTS_DEADLINE_MS);
  // A logged-in worker is waiting on the splash, and the gate needs their feature flags.
  if (getAccessToken()) void splitio.initSDK();
  Tiksa.sync();
  tryEach([
    () => sessionRecorder.start(servicesKeys.UXCAM_TOKEN),
    () => attribution.start({ key: servicesKeys.APPSFLYER, iosAppId: stores.iosId }),
    () => push.start(servicesKeys.ONESIGNAL_APP_ID),
    () => startKeyboardManager(() => strings.done),
  ]);
}
