import { type PushNotification } from '@/platform/vendors/push.types';
import { k } from '@/services/config';

const device = k.device;

/** Links that are followed at once, without a banner: they come while an order waits. */
const urgentLinks = [
  device.APP_DEEP_LINK_ASSIGNMENT_PATH,
  device.APP_DEEP_LINK_CHECKIN_FALLBACK,
  device.APP_DEEP_LINK_OH_ENABLED,
  device.APP_DEEP_LINK_OH_DISABLED,
];

export type PushAction = {
  showsBanner: boolean;
  /** A link to follow now. */
  link?: string;
  /** The link came with the push's own data, which only referral pushes have. */
  isReferral?: boolean;
};

type Push = Pick<PushNotification, 'launchURL' | 'additionalData'>;

/** What becomes of a push that arrives while the worker looks at the app. */
export function foregroundPushAction({ launchURL, additionalData }: Push): PushAction {
  if (!launchURL) {
    const link = additionalData?.app_url;
    return link ? { showsBanner: true, link, isReferral: true } : { showsBanner: true };
  }
  if (urgentLinks.some((part) => launchURL.includes(part))) {
    return { showsBanner: false, link: launchURL };
  }
  const isFallback = launchURL.includes(device.APP_DEEP_LINK_GEOLOCATION_FALLBACK);
  return isFallback ? { showsBanner: true, link: launchURL } : { showsBanner: false };
}

/** What becomes of a push that the worker opened from the system's list. */
export function openedPushAction({ launchURL, additionalData }: Push): PushAction {
  const link = additionalData?.app_url;
  if (link) return { showsBanner: false, link, isReferral: true };
  return { showsBanner: false, link: launchURL };
}
