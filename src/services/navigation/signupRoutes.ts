import { type Destination } from '@/model/routeParams';
import { type UserProfile, TrainingStatus, UserTypeId } from '@/model/User';
import { STAGES_ERP } from '@/services/account/stages';

/** The worker's profile, from the backend or from the session. */
export type RoutedWorker = UserProfile;

/** Routing inputs other than the profile. */
export type RoutingContext = {
  /** The in-store training was completed just now, so the profile does not show it yet. */
  hasResumedTraining: boolean;
  isCheckedIn: boolean;
  /** The new onboarding's feature flags, for the worker's country. */
  hasNewOnboarding: boolean;
  hasStoreSelection: boolean;
  isAndroid: boolean;
};

const LOGIN: Destination = { route: 'AuthStack' };

/** Workers imported from the CRM have a name but must still enter their birthday. */
const hasBasics = ({ name, origin, birthday }: RoutedWorker) =>
  !!name && (origin !== 'CRM' || birthday !== 'null');

/** The route after login or app start; "training" when it depends on the in-store training. */
export function destinationOf(
  worker: RoutedWorker,
  context: RoutingContext,
): Destination | 'training' {
  const { status, userId, userTypeId, settings } = worker;
  if (userTypeId === UserTypeId.TRAINEE) {
    const isSubmitted = settings?.trainingStatus === TrainingStatus.SUBMITTED_TASK;
    if (isSubmitted || context.hasResumedTraining) {
      return { route: 'SignupTrainingStepScreen', params: { finishedTraining: true } };
    }
    if (!context.isCheckedIn) return 'training';
  }
  if (status === 'active') return userId ? { route: 'App' } : LOGIN;
  if (status === 'created' && context.hasNewOnboarding) {
    return { route: onboardingRoute(worker, context.hasStoreSelection) };
  }
  if (!userId) return LOGIN;
  const route = status === 'created' ? signupRoute(worker, context.isAndroid) : 'App';
  return route === 'SignupStep1Screen' ? { route } : { route, params: { resetNav: true } };
}

function onboardingRoute(worker: RoutedWorker, hasStoreSelection: boolean) {
  if (!hasBasics(worker)) return 'GreetingScreen';
  if (!hasStoreSelection || !worker.shopperDetails?.document?.frontSideId) {
    return 'KnowYourCostumerScreen';
  }
  return worker.settings?.trainingStatus === STAGES_ERP.TRAININGS_COMPLETED
    ? 'FinishOnboardingScreen'
    : 'StoreSelectionScreen';
}

function signupRoute(worker: RoutedWorker, isAndroid: boolean) {
  const isMexican = worker.country === 'MX';
  if (!hasBasics(worker)) return isMexican ? 'SignupWelcomeStepScreen' : 'SignupStep1Screen';

  const { vehicle, academicLevel, document } = worker.shopperDetails ?? {};
  // Not the vehicle step, where a worker without a vehicle could not choose another kind of work.
  if (worker.municipality && worker.origin !== 'CRM') return 'SignupStep3Screen';
  if (!isMexican || !isAndroid || vehicle?.type !== 'car') return 'SignupStep2Screen';
  if (!academicLevel) return 'SignupInfoStepScreen';
  return document?.frontSideId ? 'SignupTrainingStepScreen' : 'SignupPicturesStepScreen';
}

type TrainingRoute =
  'IdealStoreScreen' | 'ProfilingDeliveryMapScreen' | 'StartTrainingScreen' | 'QuestsScreen';

const trainingRoutes: Readonly<Record<string, TrainingRoute | undefined>> = {
  [TrainingStatus.SELECT_STORE]: 'IdealStoreScreen',
  [TrainingStatus.GO_TO_STORE]: 'ProfilingDeliveryMapScreen',
  [TrainingStatus.START_TRAINING]: 'StartTrainingScreen',
  [TrainingStatus.IN_STORE]: 'QuestsScreen',
};

/**
 * Where a logged-in worker's work is. A trainee's depends on the training step, so the gate decides:
 * the stores map would offer them real orders.
 */
export const homeRoute = ({ userTypeId }: Pick<RoutedWorker, 'userTypeId'>) =>
  userTypeId === UserTypeId.TRAINEE ? 'AuthScreen' : 'App';

export const isTrainingRoute = (name: string | undefined): boolean =>
  Object.values(trainingRoutes).some((route) => route === name);

/** The route of the worker's current in-store training step. */
export const trainingRoute = ({ settings }: RoutedWorker): TrainingRoute =>
  trainingRoutes[settings?.trainingStatus ?? ''] ?? 'IdealStoreScreen';
