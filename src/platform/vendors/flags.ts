import { SplitFactory } from '@splitsoftware/splitio';
import { asyncStore } from '@/platform/storage/asyncStore';

export type FlagClient = {
  /** Returns "control" while the flag is unknown. */
  getTreatment: (name: string, attributes?: Record<string, string>) => string;
  /** Resolves once flags are available, even cached ones. Rejects on timeout. */
  whenReadyFromCache: () => Promise<unknown>;
};

type Options = { key: string; address: string; anonymous: string };

let running: ReturnType<typeof SplitFactory> | undefined;

/**
 * Starts Split, in place of the factory that is running. Returns a getter for a user's client, or the
 * anonymous one.
 */
export function startFlags({ key, address, anonymous }: Options): (user?: string) => FlagClient {
  const service = { sdk: address, events: address, auth: address, telemetry: address };
  void running?.destroy();
  const factory = SplitFactory({
    core: { authorizationKey: key, key: anonymous },
    // In seconds. By default, a response that takes longer than 5 is dropped.
    startup: { requestTimeoutBeforeReady: 30, readyTimeout: 30 },
    urls: address ? service : undefined,
    // Polling uses less battery than a streaming connection.
    streamingEnabled: false,
    scheduler: { featuresRefreshRate: 300, segmentsRefreshRate: 300 },
    // Caches the flags for offline starts.
    storage: { type: 'LOCALSTORAGE', wrapper: asyncStore },
  });
  running = factory;
  return (user) => (user === undefined ? factory.client() : factory.client(user));
}
