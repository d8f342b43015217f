/*
 * Reads the session and decides which overlays exist above the current screen. Each overlay sits
 * behind `onDemand`, so its module is imported only once its condition first holds. Most
 * conditions are plain session flags, and clearing the flag unmounts the overlay. The two quest
 * modals also need `session.quest`, and the environment sheet stays mounted after its first
 * opening.
 */
import { useState } from 'react';
import { onDemand } from '@/lib/onDemand';
import { type InAppNotification, useSession } from '@/services/session';

const SessionDialogs = onDemand(() =>
  import('./dialogs/SessionDialogs').then((m) => m.SessionDialogs),
);
const EnvironmentSwitch = onDemand(() =>
  import('./environment/EnvironmentSwitch').then((m) => m.EnvironmentSwitch),
);
const ImageViewer = onDemand(() => import('./session/ImageViewer').then((m) => m.ImageViewer));
const ModalCallCustomer = onDemand(() =>
  import('@/screens/chat/calls/ModalCallCustomer').then((m) => m.ModalCallCustomer),
);
const ModalNavigationOptions = onDemand(() =>
  import('@/screens/delivery/shared/ModalNavigationOptions').then((m) => m.ModalNavigationOptions),
);
const Notification = onDemand(() => import('./banners/Notification').then((m) => m.Notification));

type Props = {
  closeNotification: (notification: InAppNotification) => void;
  openLink: (url: string) => void;
};

/** Session-driven overlays above the current screen. Lazy-loaded: most launches need none. */
export function AppOverlays({ closeNotification, openLink }: Props) {
  const session = useSession();
  const { notification } = session;
  // The sheet and the name dialog live in the same component, so either flag is enough to mount
  // it.
  const isSwitchOpen = session.showingYafOptions || session.showingYafDialog;
  // Keep the sheet mounted after it closes, for its exit animation.
  const [wasSwitchOpened, setSwitchOpened] = useState(false);
  // Setting state during render makes React render again at once. The `!wasSwitchOpened` guard
  // stops this from looping, and nothing sets the flag back to false.
  if (isSwitchOpen && !wasSwitchOpened) setSwitchOpened(true);
  // These three flags share one lazy component, which reads them again to pick the dialogs. A new
  // dialog there needs its flag here too, or it never mounts.
  const hasDialog =
    session.showingUpdatedPrivacyPolicy ||
    session.shownReferralDialog ||
    session.showReferredDialog;
  return (
    <>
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
      {session.showingCallCustomerModal && session.quest ? (
        <ModalCallCustomer
          quest={session.quest}
          batchedQuests={session.batchedQuests}
          source={session.source}
          schema={session.schema}
          onDismiss={session.hideCallCustomerModal}
        />
      ) : null}
      {session.showingNavigationOptions && session.quest ? (
        <ModalNavigationOptions
          quest={session.quest}
          questsToReturn={session.questsToReturn}
          questsToStore={session.questsToStore}
          batchedQuests={session.batchedQuests}
          schema={session.schema}
          schemas={session.schemas}
          onDismiss={session.hideNavigationOptions}
        />
      ) : null}
      {wasSwitchOpened ? <EnvironmentSwitch /> : null}
    </>
  );
}
