import { withTimeout } from '@/lib/withTimeout';
import { type FlagClient } from '@/platform/vendors/flags';
import { k } from '@/services/config';

export const featureFlags = {
  MOCK_GPS: 'bypass_mock_gps_check',
  VISION_CAMERA: 'vision_camera',
  ONBOARDING_REVAMP_BR: 'onboarding_revamp_br',
  ONBOARDING_REVAMP_CL: 'onboarding_revamp_cl',
  ONBOARDING_REVAMP_CO: 'onboarding_revamp_co',
  ONBOARDING_REVAMP_CR: 'onboarding_revamp_cr',
  ONBOARDING_REVAMP_MX: 'onboarding_revamp_mx',
  ONBOARDING_REVAMP_PE: 'onboarding_revamp_pe',
  ONBOARDING_REVAMP: 'onboarding_revamp',
  ONBOARDING_REVAMP_PHASE_3: 'onboarding_revamp_phase_3',
} as const;

/** Answers until the service's client is there: every flag is off. */
const unknown: FlagClient = {
  getTreatment: () => 'control',
  whenReadyFromCache: async () => {},
};

/** No worker waits longer for flags that a bad network does not deliver. */
const PATIENCE_MS = 3000;

let clientOf: ((user?: string) => FlagClient) | undefined;
let starting: Promise<void> | undefined;
let identity: string | undefined;
let current = unknown;
let waiting: Promise<void> | undefined;

async function start(): Promise<void> {
  try {
    const { startFlags } = await import('@/platform/vendors/flags');
    clientOf = startFlags({
      key: k.servicesKeys.SPLIT_IO_APIKEY,
      address: k.api.FLAGS_URL,
      anonymous: 'quorvi',
    });
    current = clientOf(identity);
  } catch {
    starting = undefined;
  }
}

export const splitio = {
  /** Loads the client; whoever cannot wait for it reads flags that are off. */
  initSDK: (): Promise<void> => (starting ??= start()),
  setIdentity: (key: string): void => {
    if (key === identity) return;
    identity = key;
    waiting = undefined;
    if (clientOf) current = clientOf(key);
  },
  getInstance: (): FlagClient => current,
};

/**
 * For decisions that cannot be taken back: ends once the worker's flags are known, or are late. A
 * start asks more than once, and waits no second time for what was late before.
 */
export function flagsReady(): Promise<void> {
  const nothing = () => {};
  const known = () => splitio.initSDK().then(() => current.whenReadyFromCache());
  waiting ??= withTimeout(known().then(nothing, nothing), PATIENCE_MS, nothing);
  return waiting;
}

export const evaluateFlag = (flagName: string): boolean => current.getTreatment(flagName) === 'on';

export const validateTreatmentByCountry = (flagName: string, country: string): boolean =>
  current.getTreatment(flagName, { country }) === 'on';
