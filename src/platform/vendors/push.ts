import {
  LogLevel,
  type NotificationClickEvent,
  type NotificationWillDisplayEvent,
  OneSignal,
  type OSNotification,
} from 'react-native-onesignal';
import { settings } from '../settings';
import { type Push, type PushHandlers, type PushNotification } from './push.types';

const toNotification = (push: OSNotification): PushNotification => ({
  notificationID: push.notificationId,
  title: push.title ?? '',
  body: push.body,
  launchURL: push.launchURL,
  additionalData: push.additionalData as PushNotification['additionalData'],
});

let handlers: PushHandlers | null = null;

/** OneSignal holds back the push that launched the app until a listener is added. */
function listen() {
  OneSignal.Notifications.addEventListener(
    'foregroundWillDisplay',
    (event: NotificationWillDisplayEvent) => {
      event.preventDefault();
      handlers?.onForeground(toNotification(event.getNotification()));
    },
  );
  OneSignal.Notifications.addEventListener('click', ({ notification }: NotificationClickEvent) =>
    handlers?.onOpened(toNotification(notification)),
  );
}

export const push: Push = {
  start: (appId) => {
    // Verbose logs include the content of pushes.
    OneSignal.Debug.setLogLevel(settings.devTools ? LogLevel.Verbose : LogLevel.Error);
    OneSignal.Debug.setAlertLevel(LogLevel.None);
    OneSignal.initialize(appId);
  },
  getToken: async () => (await OneSignal.User.pushSubscription.getTokenAsync()) ?? undefined,
  askPermission: () => OneSignal.Notifications.requestPermission(false),
  identify: (externalUserId) => OneSignal.login(externalUserId),
  sendTags: (tags) => OneSignal.User.addTags(tags),
  deleteTag: (name) => OneSignal.User.removeTag(name),
  setHandlers: (next) => {
    const first = handlers === null;
    handlers = next;
    if (first) listen();
  },
};
