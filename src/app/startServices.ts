import { strings } from '@/locales';
import { attribution } from '@/platform/attribution';
import { startKeyboardManager } from '@/platform/keyboardManager';
import { push } from '@/platform/push';
import { sessionRecorder } from '@/platform/sessionRecorder';
import { startAnalytics } from '@/services/analytics';
import { k } from '@/services/config';
import { startErrorReports } from '@/services/errors';
import { splitio } from '@/services/flags';
import { Tiksa } from '@/services/time';

/** By then the first text stands, even on a slow phone, or nothing will. */
const LATEST_MS = 5000;

/**
 * Error reports and analytics keep what they are told until their clients are there, so those may
 * load when the worker already has something to read.
 */
export function loadWatchingServices(): void {
  void startErrorReports();
  void startAnalytics();
}

/** Starts everything around the app, and waits for none of it. */
export function startServices(): void {
  const { servicesKeys, stores } = k;
  setTimeout(loadWatchingServices, LATEST_MS);
  void splitio.initSDK();
  Tiksa.sync();
  sessionRecorder.start(servicesKeys.UXCAM_TOKEN);
  attribution.start({ key: servicesKeys.APPSFLYER, iosAppId: stores.iosId });
  push.start(servicesKeys.ONESIGNAL_APP_ID);
  startKeyboardManager(strings.done);
}
