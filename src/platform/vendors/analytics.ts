import * as Amplitude from '@amplitude/analytics-react-native';

/**
 * Amplitude fills in the user id asynchronously, by when another user may be logged in. So each
 * event carries its own.
 */
const withUserId = (options: { time?: number } = {}) => {
  const user = Amplitude.getUserId();
  return user ? { ...options, user_id: user } : options;
};

/** Product analytics, through Amplitude. */
export const analytics = {
  /**
   * An empty `address` means Amplitude's default server. Await this before any other call: during
   * init, Amplitude would apply all `setUserId` calls before all events.
   */
  start: async (key: string, address: string): Promise<void> => {
    const options = {
      serverUrl: address || undefined,
      remoteConfig: { fetchRemoteConfig: false },
      trackingSessionEvents: false,
    };
    await Amplitude.init(key, undefined, options).promise;
  },
  track: (name: string, properties: object | undefined, time: number): void => {
    Amplitude.track(name, properties, withUserId({ time }));
  },
  identify: (userId: string, properties: object): void => {
    Amplitude.setUserId(userId);
    const user = new Amplitude.Identify();
    for (const [name, value] of Object.entries(properties)) user.set(name, value);
    Amplitude.identify(user, withUserId());
  },
  forget: (): void => {
    Amplitude.identify(new Amplitude.Identify().clearAll(), withUserId());
    Amplitude.setUserId(undefined);
  },
};
