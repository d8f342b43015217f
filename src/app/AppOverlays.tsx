import { lazy, Suspense, useState } from 'react';
import { type PushNotice, useSession } from '@/services/session';

const SessionDialogs = lazy(() => import('./dialogs/SessionDialogs'));
const EnvironmentSwitch = lazy(() => import('./environment/EnvironmentSwitch'));
const ImageViewer = lazy(() =>
  import('./session/ImageViewer').then((m) => ({ default: m.ImageViewer })),
);
const Notification = lazy(() =>
  import('./banners/Notification').then((m) => ({ default: m.Notification })),
);

type Props = {
  closeNotification: (notification: PushNotice) => void;
  openLink: (url: string) => void;
};

/** What the session shows above the screen in view, whichever that is. Most starts need none of it. */
export function AppOverlays({ closeNotification, openLink }: Props) {
  const session = useSession();
  const { notification } = session;
  const isSwitching = session.showingYafOptions || session.showingYafDialog;
  // The sheet stays drawn while it leaves.
  const [hasSwitched, setSwitched] = useState(false);
  if (isSwitching && !hasSwitched) setSwitched(true);
  const hasDialog =
    session.showingUpdatedPrivacyPolicy ||
    session.shownReferralDialog ||
    session.showReferredDialog;
  return (
    <Suspense>
      {notification ? (
        <Notification
          key={notification.notificationID}
          notification={notification}
          notificationTime={session.notificationTime}
          closeNotification={closeNotification}
          openLink={openLink}
        />
      ) : null}
      {hasDialog ? <SessionDialogs /> : null}
      {session.showingGallery ? <ImageViewer /> : null}
      {hasSwitched ? <EnvironmentSwitch /> : null}
    </Suspense>
  );
}
