/*
 * Runs the store step as a small state machine. `load` decides the path: a worker with a job and a
 * saved brand gets that brand's courses, others get stores near their position. Joining a store
 * happens on another screen and comes back as a change of the session's settings, which triggers
 * `load` again. Because loads can overlap, each gets an `isLatest` check and must test it after
 * every await, before touching the state.
 */
import { useEffect, useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { type IsLatest, useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type StoreConfig, type StoreSuggestion } from '@/model/Onboarding';
import { showAlert } from '@/platform/dialogs/alert';
import { STAGES_ERP, updateStageInERP } from '@/services/account/stages';
import { analyticsTrack } from '@/services/analytics';
import { errorTrack } from '@/services/errors';
import { onAppEvent } from '@/services/events';
import { alertNoPosition, findPosition } from '@/services/location/findPosition';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { alertNetworkError } from '../../shared/alertNetworkError';
import { type CourseCardRecord, formatCourse } from '../../shared/courses';
import { useProfileWrites } from '../../shared/useProfileWrites';
import {
  getBrandConfig,
  getBrandCourses,
  getStoreSuggestions,
  reportBrandFailure,
} from './storeApi';
import { isTrainingComplete } from './storeRules';

type SelectStoreStage =
  | 'SELECT_STORE'
  | 'TRAINING'
  /** The store details. */
  | 'FINISH'
  /** The completion sheet, over the courses. */
  | 'FINISHED_TRAINING'
  | 'EMPTY_STATE'
  | 'EMPTY_STATE_STORES';

type State = {
  /**
   * The completed stage can't be stored, because it is derived on each render from the courses,
   * the credential and the sheet flag.
   */
  stage: Exclude<SelectStoreStage, 'FINISHED_TRAINING'>;
  /**
   * Empty means that a search is running or has brought nothing yet; `isSearching` is read from
   * it.
   */
  suggestions: StoreSuggestion[];
  proposal?: StoreSuggestion;
  training?: { storeConfig: StoreConfig; courses: CourseCardRecord[] };
  isLoadingCourses?: boolean;
  hasOpenedCredential?: boolean;
  isSheetDismissed?: boolean;
};

export function useStoreSelection(navigation: ScreenNavigation<'StoreSelectionScreen'>) {
  const { userId, country = '', userType: jobType, settings, shopperDetails } = useSession();
  const vehicleType = shopperDetails.vehicle?.type;
  const { saveSettings } = useProfileWrites();
  const { isBusy, runExclusive } = useExclusive();
  const requests = useLatestRequest();
  const [state, setState] = useState<State>({ stage: 'SELECT_STORE', suggestions: [] });
  // Merges into the current state, not the state of the render that created the function, so a
  // late answer doesn't undo changes made in the meantime.
  const update = (changes: Partial<State>) => setState((current) => ({ ...current, ...changes }));

  const { proposal, training, hasOpenedCredential = false } = state;
  // With all mandatory courses done and a credential still unopened, this is false. Opening the
  // credential makes it true on the next render, and the sheet appears without another request. In
  // the stage FINISH it is false again, which removes the sheet.
  const isComplete =
    state.stage === 'TRAINING' &&
    !!training &&
    isTrainingComplete(training.courses, training.storeConfig.metadata, hasOpenedCredential);
  const stage: SelectStoreStage =
    isComplete && !state.isSheetDismissed ? 'FINISHED_TRAINING' : state.stage;

  // Also ends the course loading and forgets the opened credential, so after an error the
  // credential has to be opened again.
  const showError = () =>
    update({ stage: 'EMPTY_STATE', isLoadingCourses: false, hasOpenedCredential: false });

  async function proposeStores(isLatest: IsLatest) {
    // A course load that was overtaken returns without clearing its flag, so the search that
    // replaces it has to do so.
    update({ isLoadingCourses: false });
    const position = await findPosition();
    if (!isLatest()) return;
    // A string is the reason why no position was found, and `alertNoPosition` explains it to the
    // worker.
    if (typeof position === 'string') {
      showError();
      return alertNoPosition(position);
    }
    const { data, error, traceId } = await getStoreSuggestions(
      position,
      country,
      vehicleType ?? 'none',
    );
    if (!isLatest()) return;
    if (error) {
      showError();
      alertNetworkError(traceId);
      errorTrack(new Error('store-suggestion'), { error, traceId });
    } else if (data.length) {
      // The first suggestion becomes the proposal; the others stay available for the choice of
      // another store.
      update({ stage: 'SELECT_STORE', suggestions: data, proposal: data[0] });
    } else {
      update({ stage: 'EMPTY_STATE_STORES' });
      const properties = { source: 'JOB_SCREEN', vehicleType: vehicleType ?? 'none' };
      analyticsTrack('VIEW_NO_JOB_AVAILABLE', properties);
    }
  }

  // The two requests run in sequence, because the courses are asked for with the `brand_id` from
  // the configuration. A failure of either one is reported and leads to the error stage.
  async function loadCourses(brandId: number, isLatest: IsLatest) {
    const config = await getBrandConfig(brandId);
    if (!isLatest()) return;
    if (config.error) {
      reportBrandFailure('retrieve-store-config', config);
      return showError();
    }
    update({ isLoadingCourses: true });
    const courses = await getBrandCourses(config.data.brand_id, userId);
    if (!isLatest()) return;
    if (courses.error) {
      reportBrandFailure('retrieve-courses', courses);
      return showError();
    }
    // Stage and training change in one update, so the stage is never set without its data.
    // Resetting the dismissal lets the sheet open again if the reloaded courses are complete.
    update({
      stage: 'TRAINING',
      training: { storeConfig: config.data, courses: courses.data.map(formatCourse) },
      isLoadingCourses: false,
      isSheetDismissed: false,
    });
  }

  function load() {
    // Comes before the test for a user, so that answers meant for a previous user are dropped even
    // when there is no new one.
    const isLatest = requests.begin();
    if (!userId) return;
    // Joining saves the store first. If the job did not follow, the worker has to join again.
    const brandId = jobType ? settings.brandId : undefined;
    void (brandId ? loadCourses(brandId, isLatest) : proposeStores(isLatest));
  }

  function searchAgain() {
    // Emptying the suggestions brings back the waiting view, although the old proposal remains.
    // `load` then chooses the path afresh.
    update({ stage: 'SELECT_STORE', suggestions: [] });
    load();
  }

  // Stable, because other screens call these long after the render that handed them over.
  const { reloadCourses, onSettingsChange, onReturnToApp, onSelectOption } = useStable({
    reloadCourses: load,
    onSettingsChange: () => {
      // A reload beneath the open sheet would show it as loading, and a failed one would replace
      // it with the error stage.
      if (stage !== 'FINISHED_TRAINING') load();
    },
    // Without a free place, workers are asked to come back later.
    onReturnToApp: () => {
      if (stage === 'EMPTY_STATE_STORES') searchAgain();
    },
    onSelectOption: (picked: StoreSuggestion) => {
      const properties = { source: 'STORE_SCREEN', storeSelected: picked.store.id };
      analyticsTrack('SELECT_ALTERNATIVE_STORE', properties);
      // Sets the proposal as well as navigating, so the selection screen shows the picked store
      // when the worker comes back without joining.
      update({ proposal: picked });
      navigation.navigate('UserTypeDetailsScreen', { store: picked });
    },
  });
  // Runs on mount too, which starts the first load. If the user id isn't there yet, `load` does
  // nothing and the effect runs again when it arrives.
  useEffect(onSettingsChange, [onSettingsChange, settings, userId]);
  useEffect(() => onAppEvent('fromBackground', onReturnToApp), [onReturnToApp]);

  async function finishTraining() {
    const { error } = await saveSettings({ trainingStatus: STAGES_ERP.TRAININGS_COMPLETED });
    // The stage is unchanged after a failure, so the sheet stays open for another attempt.
    if (error) {
      showAlert(strings.networkError);
      errorTrack(new Error('finished-training'), { error });
      return;
    }
    navigation.navigate('FinishOnboardingScreen');
    void updateStageInERP(STAGES_ERP.TRAININGS_COMPLETED);
  }

  const storeSelected = proposal?.store.id;

  function showStoreDetails() {
    update({ stage: 'FINISH' });
    const properties = { source: 'REQUIREMENTS_SCREEN', vehicleType, jobType, storeSelected };
    analyticsTrack('SELECT_EXTRA_REQUIREMENTS', properties);
  }

  // Returns the handler without calling it. With the sheet open the footer leads to the store
  // details; with the sheet dismissed and the training complete it reopens the sheet. In the other
  // cases there is no action.
  function footerAction() {
    if (stage === 'FINISH' || stage === 'FINISHED_TRAINING') return showStoreDetails;
    return isComplete ? () => update({ isSheetDismissed: false }) : undefined;
  }

  return {
    stage,
    proposal,
    isSearching: state.suggestions.length === 0,
    training,
    hasOpenedCredential,
    isLoading: isBusy || state.isLoadingCourses === true,
    reloadCourses,
    onPressFooter: footerAction(),
    onOpenCredential: () => update({ hasOpenedCredential: true }),
    // Takes the stage back to TRAINING until the footer is pressed or the courses are loaded anew.
    onDismissSheet: () => update({ isSheetDismissed: true }),
    onFinishTraining: () => void runExclusive(finishTraining),
    onRetryPress: searchAgain,
    onConfirmStore(store: StoreSuggestion) {
      const properties = { source: 'STORE_SCREEN', vehicleType, jobType, storeSelected };
      analyticsTrack('SELECT_STORE_MATCH', properties);
      navigation.navigate('UserTypeDetailsScreen', { store });
    },
    onSelectOtherOption() {
      analyticsTrack('SELECT_ANOTHER_STORE', { source: 'STORE_SCREEN', storeSelected, jobType });
      // Hands over the whole list, including the current proposal. The choice returns through
      // `onSelectOption`, which is why that callback has to be stable.
      navigation.navigate('ModalSelectStore', { stores: state.suggestions, onSelectOption });
    },
  };
}
