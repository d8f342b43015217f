export type PushNotification = {
  notificationID: string;
  title: string;
  body: string;
  launchURL?: string;
  additionalData?: { app_url?: string; [name: string]: unknown };
};

export type PushHandlers = {
  /** A push arrived in the foreground. The OS does not display it. */
  onForeground: (notification: PushNotification) => void;
  /** The worker tapped a notification. */
  onOpened: (notification: PushNotification) => void;
};

export type Push = {
  start: (appId: string) => void;
  /** The device's push token; undefined until it is registered. */
  getToken: () => Promise<string | undefined>;
  askPermission: () => Promise<boolean>;
  /** Sets the id that the backend sends this worker's pushes to. */
  identify: (externalUserId: string) => void;
  sendTags: (tags: Record<string, string>) => void;
  deleteTag: (name: string) => void;
  /** Replaces the handlers of an earlier call. */
  setHandlers: (handlers: PushHandlers) => void;
};
