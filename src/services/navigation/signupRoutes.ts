import { type Destination } from '@/model/routeParams';
import { type UserProfile, TrainingStatus, UserTypeId } from '@/model/User';
import { STAGES_ERP } from '@/services/account/stages';

/** The worker's record as the backend sends it or as the session holds it. */
export type RoutedWorker = UserProfile;

/** What decides beside the worker's record. */
export type RoutingContext = {
  isCheckedIn: boolean;
  /** The flags of the new onboarding, for the worker's country. */
  hasNewOnboarding: boolean;
  hasStoreSelection: boolean;
  isAndroid: boolean;
};

const LOGIN: Destination = { route: 'AuthStack' };

/** Workers whose data came from another system lack what only they can tell. */
const hasBasics = ({ name, origin, birthday }: RoutedWorker) =>
  !!name && (origin !== 'CRM' || birthday !== 'null');

/** Where a worker goes after login or at a start; "training" when the store training decides. */
export function destinationOf(
  worker: RoutedWorker,
  context: RoutingContext,
): Destination | 'training' {
  const { status, userId, userTypeId, settings } = worker;
  if (userTypeId === UserTypeId.TRAINEE) {
    if (settings?.trainingStatus === TrainingStatus.SUBMITTED_TASK) {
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
  const document = worker.shopperDetails?.document;
  if (!hasStoreSelection || !document || !('frontSideId' in document)) {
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
  if (worker.municipality && worker.origin !== 'CRM') {
    return worker.userType !== 'SHOPPER' || vehicle ? 'SignupStep3Screen' : 'SignupStep4Screen';
  }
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

/** The step of the training in a store that the worker has reached. */
export const trainingRoute = ({ settings }: RoutedWorker): TrainingRoute =>
  trainingRoutes[settings?.trainingStatus ?? ''] ?? 'IdealStoreScreen';
