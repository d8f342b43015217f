import * as Amplitude from '@amplitude/analytics-react-native';

/**
 * The client writes the user into an event a moment after it was told of it, when another may be
 * logged in. So each event takes along who it belongs to.
 */
const owned = (options: { time?: number } = {}) => {
  const user = Amplitude.getUserId();
  return user ? { ...options, user_id: user } : options;
};

/** Product analytics. Events keep the time at which they happened. */
export const analytics = {
  /**
   * Without an address events go to the service's own. Wait for the end before anything else: the
   * client would put all users that are named meanwhile before all events.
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
    Amplitude.track(name, properties, owned({ time }));
  },
  identify: (userId: string, properties: object): void => {
    Amplitude.setUserId(userId);
    const user = new Amplitude.Identify();
    for (const [name, value] of Object.entries(properties)) user.set(name, value);
    Amplitude.identify(user, owned());
  },
  forget: (): void => {
    Amplitude.identify(new Amplitude.Identify().clearAll(), owned());
    Amplitude.setUserId(undefined);
  },
};
