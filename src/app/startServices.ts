import { strings } from '@/locales';
import { startKeyboardManager } from '@/platform/keyboard/keyboardManager';
import { attribution } from '@/platform/vendors/attribution';
import { push } from '@/platform/vendors/push';
import { sessionRecorder } from '@/platform/vendors/sessionRecorder';
import { startAnalytics } from '@/services/analytics';
import { k } from '@/services/config';
import { Tiksa } from '@/services/device/time';
import { startErrorReports } from '@/services/errors';
import { splitio } from '@/services/flags';
import { getAccessToken } from '@/services/storage/storage';

/** By then the first text stands, even on a slow phone, or nothing will. */
const CLIENTS_DEADLINE_MS = 5000;

/**
 * The large clients load when the worker already has something to read. Error reports and analytics
 * keep what they are told until then.
 */
export function loadVendorClients(): void {
  void splitio.initSDK();
  void startErrorReports();
  void startAnalytics();
}

/** Starts everything around the app, and waits for none of it. */
export function startServices(): void {
  const { servicesKeys, stores } = k;
  setTimeout(loadVendorClients, CLIENTS_DEADLINE_MS);
  // A worker who is known waits behind the splash, and the gate will ask for his flags.
  if (getAccessToken()) void splitio.initSDK();
  Tiksa.sync();
  sessionRecorder.start(servicesKeys.UXCAM_TOKEN);
  attribution.start({ key: servicesKeys.APPSFLYER, iosAppId: stores.iosId });
  push.start(servicesKeys.ONESIGNAL_APP_ID);
  startKeyboardManager(() => strings.done);
}
