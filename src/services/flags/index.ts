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
  whenReadyFromCache: () => Promise.reject(new Error('Split has not loaded')),
};

/** Caps the wait for flags on a bad network. */
const READY_TIMEOUT_MS = 3000;
const RESTART_TIMEOUT_MS = 30_000;

let clientOf: ((user?: string) => FlagClient) | undefined;
let startPromise: Promise<void> | undefined;
let identity: string | undefined;
let current = fallbackClient;
let readyPromise: Promise<unknown> | undefined;
let loadedPromise: Promise<boolean> | undefined;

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
    loadedPromise = undefined;
    if (clientOf) current = clientOf(key);
  },
  getInstance: (): FlagClient => current,
};

/** Resolves to whether the worker's flags have loaded, as soon as they have, or on timeout. */
const loadedWithin = (ms: number): Promise<boolean> =>
  withTimeout(
    splitio
      .initSDK()
      .then(() => current.whenReadyFromCache())
      .then(() => true)
      .catch(() => false),
    ms,
    () => false,
  );

/**
 * Await this before a decision that depends on flags. Resolves once the worker's flags have loaded,
 * or on timeout. The promise is cached per identity, so start-up waits at most once.
 */
export async function flagsReady(): Promise<void> {
  readyPromise ??= loadedWithin(READY_TIMEOUT_MS);
  await readyPromise;
}

/**
 * Await this before a decision that cannot be undone. Resolves to whether the worker's flags have
 * loaded. Concurrent calls share one wait, as each would restart Split.
 */
export function flagsLoaded(): Promise<boolean> {
  loadedPromise ??= loadPatiently().finally(() => {
    loadedPromise = undefined;
  });
  return loadedPromise;
}

async function loadPatiently(): Promise<boolean> {
  await flagsReady();
  if (await loadedWithin(0)) return true;
  // After a failed request, Split pauses for as long as between two polls.
  startPromise = start();
  return loadedWithin(RESTART_TIMEOUT_MS);
}

export const evaluateFlag = (flagName: string): boolean => current.getTreatment(flagName) === 'on';

export const validateTreatmentByCountry = (flagName: string, country: string): boolean =>
  current.getTreatment(flagName, { country }) === 'on';
