import { SplitFactory } from '@splitsoftware/splitio';
import { asyncStore } from '@/platform/storage/asyncStore';

export type FlagClient = {
  /** "control" while the flag is unknown. */
  getTreatment: (name: string, attributes?: Record<string, string>) => string;
  /** Ends when flags are known, be they those of the last start. Fails when none arrive in time. */
  whenReadyFromCache: () => Promise<unknown>;
};

type Options = { key: string; address: string; anonymous: string };

/** Remote feature flags; the answer gives the client of one user, or the anonymous one. */
export function startFlags({ key, address, anonymous }: Options): (user?: string) => FlagClient {
  const service = { sdk: address, events: address, auth: address, telemetry: address };
  const factory = SplitFactory({
    core: { authorizationKey: key, key: anonymous },
    urls: address ? service : undefined,
    // Asking now and then costs less battery than a line that is held open.
    streamingEnabled: false,
    scheduler: { featuresRefreshRate: 300, segmentsRefreshRate: 300 },
    // Without network the flags of the last start hold.
    storage: { type: 'LOCALSTORAGE', wrapper: asyncStore },
  });
  return (user) => (user === undefined ? factory.client() : factory.client(user));
}
