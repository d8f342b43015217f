import { strings } from '@/locales';
import { type Destination } from '@/model/routeParams';
import { showAlert } from '@/platform/dialogs/alert';
import { resumeTraining } from '@/services/account/training';
import { getQuestsByStore } from '@/services/api/graphqlApi';
import { getCheckin } from '@/services/checkin/checkin';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import {
  evaluateFlag,
  featureFlags,
  flagsLoaded,
  flagsReady,
  validateTreatmentByCountry,
} from '@/services/flags';
import { withTraceId } from '@/services/format/formatters';
import { getAccessToken } from '@/services/storage/storage';
import { freeNavigation } from './navigation';
import { type Navigate } from './screen.types';
import { destinationOf, type RoutedWorker, trainingRoute } from './signupRoutes';

/** The calling screen's navigation prop, which bypasses the navigation lock. */
type ScreenNavigation = { navigate: Navigate };

/** The car drivers' sign-up is not offered on iOS. The browser behaves like Android. */
export const followsAndroidSignup = () => k.device.PLATFORM !== 'ios';

/** Decides where a worker goes after login and at every app start. */
export async function signupNavigationStart(
  worker: RoutedWorker,
  navigation: ScreenNavigation,
  mocked: boolean,
  /** Re-checks the position after the worker dismisses the mock-location alert. */
  tryAgain?: () => void,
): Promise<void> {
  if (worker.userId) await (worker.status === 'created' ? newcomerFlags() : flagsReady());
  if (mocked && worker.phone !== '' && !evaluateFlag(featureFlags.MOCK_GPS)) {
    const button = { text: strings.ok, onPress: tryAgain };
    showAlert(strings.mocked_gps_title, strings.mocked_gps_message, [button]);
    return;
  }
  const country = worker.country ?? '';
  const destination = destinationOf(worker, {
    hasResumedTraining: await resumeTraining(worker),
    isCheckedIn: !!(await getCheckin()).store,
    hasNewOnboarding: validateTreatmentByCountry(featureFlags.ONBOARDING_REVAMP, country),
    hasStoreSelection: validateTreatmentByCountry(featureFlags.ONBOARDING_REVAMP_PHASE_3, country),
    isAndroid: followsAndroidSignup(),
  });
  const { route, params } =
    destination === 'training' ? await trainingDestination(worker) : destination;
  navigation.navigate(route, params);
  // The login code may have been typed before the navigation lock expired.
  freeNavigation();
}

/** Offers nothing else: any other route would make the trainee begin anew. */
const askToRetry = (traceId: string) =>
  new Promise<void>((resolve) => {
    const button = { text: strings.retry, onPress: () => resolve() };
    showAlert(strings.errorTitle, withTraceId(strings.networkError, traceId), [button], {
      cancelable: false,
    });
  });

/**
 * The flags choose between two sign-ups, and a newcomer stays in the one that opens. An outage of
 * their service keeps nobody out.
 */
async function newcomerFlags(): Promise<void> {
  if (await flagsLoaded()) return;
  await askToRetry('n/a');
  await flagsLoaded();
}

async function trainingDestination(worker: RoutedWorker): Promise<Destination> {
  const { userId, userTypeId, settings } = worker;
  if (!userId) return { route: 'AuthStack' };
  const route = trainingRoute(worker);
  // A task list cannot open without a store.
  if (!settings?.trainingStoreId)
    return { route: route === 'QuestsScreen' ? 'IdealStoreScreen' : route };

  const request = { id: Number(settings.trainingStoreId), userId, userTypeId: Number(userTypeId) };
  const { data, error, traceId } = await getQuestsByStore(request);
  if (error) {
    errorTrack(new Error('get-quest-by-store'), { error, request, traceId });
    await askToRetry(traceId);
    // The session may have ended in the meantime.
    return getAccessToken() ? trainingDestination(worker) : { route: 'AuthStack' };
  }
  const quest = data?.[0];
  if (!quest?.store) return { route: 'SignupTrainingStepScreen', params: { resetNav: true } };
  return {
    route,
    params: {
      quest,
      store: quest.store,
      location: quest.location,
      userId,
      userTypeId: request.userTypeId,
      isDummyTaskType: true,
      // The task screens read this misspelt parameter.
      dummyTaskAssingedId: settings.trainingTaskId,
      brand: quest.brand,
    },
  };
}
