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

/** Used until the Split client has loaded: every flag is off. */
const fallbackClient: FlagClient = {
  getTreatment: () => 'control',
  whenReadyFromCache: async () => {},
};

/** Caps the wait for flags on a bad network. */
const READY_TIMEOUT_MS = 3000;

let clientOf: ((user?: string) => FlagClient) | undefined;
let startPromise: Promise<void> | undefined;
let identity: string | undefined;
let current = fallbackClient;
let readyPromise: Promise<void> | undefined;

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
    startPromise = undefined;
  }
}

export const splitio = {
  /** Loads the Split client. Until it resolves, every flag reads as off. */
  initSDK: (): Promise<void> => (startPromise ??= start()),
  setIdentity: (key: string): void => {
    if (key === identity) return;
    identity = key;
    readyPromise = undefined;
    if (clientOf) current = clientOf(key);
  },
  getInstance: (): FlagClient => current,
};

/**
 * Await this before a decision that cannot be undone. Resolves once the worker's flags have loaded,
 * or on timeout. The promise is cached per identity, so start-up waits at most once.
 */
export function flagsReady(): Promise<void> {
  const noop = () => {};
  const load = () => splitio.initSDK().then(() => current.whenReadyFromCache());
  readyPromise ??= withTimeout(load().then(noop, noop), READY_TIMEOUT_MS, noop);
  return readyPromise;
}

export const evaluateFlag = (flagName: string): boolean => current.getTreatment(flagName) === 'on';

export const validateTreatmentByCountry = (flagName: string, country: string): boolean =>
  current.getTreatment(flagName, { country }) === 'on';
