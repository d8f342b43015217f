import * as Amplitude from '@amplitude/analytics-react-native';

/** Product analytics. Events keep the time at which they happened. */
export const analytics = {
  /** Without an address events go to the service's own. */
  start: (key: string, address: string): void => {
    Amplitude.init(key, undefined, {
      serverUrl: address || undefined,
      remoteConfig: { fetchRemoteConfig: false },
      trackingSessionEvents: false,
    });
  },
  track: (name: string, properties: object | undefined, time: number): void => {
    Amplitude.track(name, properties, { time });
  },
  identify: (userId: string, properties: object): void => {
    Amplitude.setUserId(userId);
    const user = new Amplitude.Identify();
    for (const [name, value] of Object.entries(properties)) user.set(name, value);
    Amplitude.identify(user);
  },
  forget: (): void => {
    Amplitude.identify(new Amplitude.Identify().clearAll());
    Amplitude.setUserId(undefined);
  },
};

export type Analytics = typeof analytics;
