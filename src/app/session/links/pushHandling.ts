/*
 * Turns push notifications into session banners, followed links and a referral event. Each run of
 * the installer captures the login of that moment and hands the push service two handlers, one per
 * way a push arrives. Both get their action from the push rules and pass it to the same function,
 * which carries it out.
 */
import { push } from '@/platform/vendors/push';
import { type PushNotification } from '@/platform/vendors/push.types';
import { analyticsTrack } from '@/services/analytics';
import { workerProperties } from '@/services/session';
import { type SessionStore } from '../sessionStore';
import { type createLinks } from './createLinks';
import { foregroundPushAction, openedPushAction, type PushAction } from './pushRules';

const BANNER_SECONDS = 5;

type Links = Pick<ReturnType<typeof createLinks>, 'handleDeepLink' | 'followLink'>;

/** Push handlers bound to the current login. Every profile load reinstalls them. */
export function createPushHandling(session: SessionStore, links: Links) {
  function trackReferral() {
    const worker = session.get();
    analyticsTrack('SELECT_REFERRAL_PUSH', {
      source: 'PUSH',
      ...workerProperties(worker),
      referralCode: worker.referralCode,
    });
  }

  return function installPushHandlers(): void {
    // A push for this worker is neither trusted nor shown once another worker has logged in.
    const origin = { isTrusted: session.captureLogin() };

    const handle = (
      notification: PushNotification,
      { showsBanner, bannerLink, link, isUrgent, isReferral }: PushAction,
    ) => {
      // Once that login has ended the banner is skipped, while a link still goes out together with
      // its origin, so the link functions can check the login themselves.
      if (showsBanner && origin.isTrusted()) {
        // The push itself stays unchanged: it is copied when the link differs and otherwise stored
        // as the same object.
        const shown = bannerLink ? { ...notification, launchURL: bannerLink } : notification;
        session.set({ notification: shown, notificationTime: BANNER_SECONDS });
      }
      if (isReferral) trackReferral();
      if (link) void (isUrgent ? links.followLink : links.handleDeepLink)(link, origin);
    };
    push.setHandlers({
      onForeground: (notification) => handle(notification, foregroundPushAction(notification)),
      onOpened: (notification) => handle(notification, openedPushAction(notification)),
    });
  };
}
