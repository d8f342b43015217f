import { type PushNotification } from '@/platform/vendors/push.types';
import { k } from '@/services/config';

const device = k.device;

/** Followed immediately, without a banner: an order is waiting. */
const urgentLinks = [
  device.APP_DEEP_LINK_ASSIGNMENT_PATH,
  device.APP_DEEP_LINK_CHECKIN_FALLBACK,
  device.APP_DEEP_LINK_OH_ENABLED,
  device.APP_DEEP_LINK_OH_DISABLED,
];

export type PushAction = {
  showsBanner: boolean;
  /** Opened by the banner's button, in place of the push's `launchURL`. */
  bannerLink?: string;
  /** A link to follow now. */
  link?: string;
  /** The link may go to the OS if the app does not know it. Other unknown links are ignored. */
  isUrgent?: boolean;
  /** The link came from `additionalData`, which only referral pushes use. */
  isReferral?: boolean;
};

type Push = Pick<PushNotification, 'launchURL' | 'additionalData'>;

/** What to do with a push received in the foreground. */
export function foregroundPushAction({ launchURL, additionalData }: Push): PushAction {
  // A referral push must not take the worker out of an order.
  if (!launchURL) return { showsBanner: true, bannerLink: additionalData?.app_url };
  if (urgentLinks.some((part) => launchURL.includes(part))) {
    return { showsBanner: false, link: launchURL, isUrgent: true };
  }
  const isFallback = launchURL.includes(device.APP_DEEP_LINK_GEOLOCATION_FALLBACK);
  return isFallback ? { showsBanner: true, link: launchURL } : { showsBanner: false };
}

/** What to do with a push opened from the notification tray. */
export function openedPushAction({ launchURL, additionalData }: Push): PushAction {
  const link = additionalData?.app_url;
  if (link) return { showsBanner: false, link, isReferral: true };
  return { showsBanner: false, link: launchURL };
}
