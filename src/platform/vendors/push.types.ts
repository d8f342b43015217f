export type PushNotification = {
  notificationID: string;
  title: string;
  body: string;
  launchURL?: string;
  additionalData?: { app_url?: string; [name: string]: unknown };
};

export type PushHandlers = {
  /** A push that arrives while the worker looks at the app; the system does not show it. */
  onForeground: (notification: PushNotification) => void;
  /** The worker opened a push from the system's list. */
  onOpened: (notification: PushNotification) => void;
};

export type Push = {
  start: (appId: string) => void;
  /** The name under which the service knows this device; none before it is registered. */
  getToken: () => Promise<string | undefined>;
  askPermission: () => Promise<boolean>;
  /** The name by which the backend addresses the worker. */
  identify: (externalUserId: string) => void;
  sendTags: (tags: Record<string, string>) => void;
  deleteTag: (name: string) => void;
  /** Replaces the handlers of an earlier call. */
  setHandlers: (handlers: PushHandlers) => void;
};
