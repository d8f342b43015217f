/*
 * Finds a store near the trainee, keeps the choice and its step, and turns the confirmed store
 * into a task to travel to. A search runs from position to suggestions and ends as found or
 * failed; the failed kind comes with an alert that tells the reason. Confirming, choosing another
 * store and opening the credential only change local state or navigate. goToStore then loads the
 * store's quest, saves the training step and opens the route screen.
 */
import { useCallback, useEffect, useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { strings } from '@/locales';
import { type SuggestedStore } from '@/model/Onboarding';
import { TrainingStatus } from '@/model/User';
import { showAlert } from '@/platform/dialogs/alert';
import { STAGES_ERP, updateStageInERP } from '@/services/account/stages';
import { getListApiClient } from '@/services/api/clients';
import { getQuestsByStore } from '@/services/api/graphqlApi';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { alertNoPosition, findPosition } from '@/services/location/findPosition';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { alertNetworkError } from '../shared/alertNetworkError';
import { useSaveTrainingStep } from './useSaveTrainingStep';

type Suggestion = { store: SuggestedStore };

/**
 * The store and the list exist only in the found kind, so callers must check kind before reading
 * them.
 */
type Search =
  | { kind: 'searching' }
  | { kind: 'failed' }
  | { kind: 'found'; stores: Suggestion[]; store: SuggestedStore };

export function useIdealStore(
  navigation: ScreenNavigation<'IdealStoreScreen'>,
  isLocationReady: boolean,
) {
  const { userId, userTypeId } = useSession();
  const saveTrainingStep = useSaveTrainingStep();
  const { isBusy, runExclusive } = useExclusive();
  const requests = useLatestRequest();
  const [search, setSearch] = useState<Search>({ kind: 'searching' });
  const [step, setStep] = useState<'proposal' | 'credential' | 'summary'>('proposal');
  const [hasOpenedCredential, setOpenedCredential] = useState(false);

  // A retry can start while an older run is still waiting. Each run takes a token from begin, and
  // after each await a run that is no longer the latest stops, so a late answer cannot overwrite a
  // newer one or raise its alert. findPosition gives either coordinates or a string with the
  // reason for having none.
  const getIdealStore = useCallback(async () => {
    const isLatest = requests.begin();
    setSearch({ kind: 'searching' });
    const position = await findPosition();
    if (!isLatest()) return;
    if (typeof position === 'string') {
      setSearch({ kind: 'failed' });
      return alertNoPosition(position);
    }

    const request =
      k.api.API_BASE_URL + k.api.STORE_SUGGESTION(position.latitude, position.longitude);
    const { data, error, traceId } = await getListApiClient<Suggestion>(request);
    if (!isLatest()) return;
    // The first suggestion is proposed and the whole list is kept for the chooser: for A, B and C,
    // store is A and stores has all three. An empty list without an error is a failed search too,
    // but it gets its own alert and is not tracked as an error.
    if (data?.[0]) return setSearch({ kind: 'found', stores: data, store: data[0].store });
    setSearch({ kind: 'failed' });
    if (!error) return showAlert(strings.errorOops, strings.noStoresInYourArea);
    errorTrack(new Error('get-ideal-store'), { error, request, traceId });
    alertNetworkError(traceId);
  }, [requests]);

  useEffect(() => {
    if (isLocationReady) void getIdealStore();
  }, [isLocationReady, getIdealStore]);

  // An error leaves the step at the summary, so the same button can be pressed again. A store
  // without quests goes back to the proposal instead, where another store can be chosen. The route
  // screen opens only after the step is saved, and with several quests the first is used.
  async function goToStore(store: SuggestedStore, isLater: boolean) {
    const request = { id: store.id, userId, userTypeId };
    const { data, error, traceId } = await getQuestsByStore(request);
    if (error) {
      errorTrack(new Error('get-quest-by-store'), { error, request, traceId });
      return alertNetworkError(traceId);
    }
    const quest = data?.[0];
    if (!quest) {
      setStep('proposal');
      return showAlert(strings.errorOops, strings.noTasksMessage);
    }
    if (!(await saveTrainingStep(TrainingStatus.GO_TO_STORE, quest))) return;
    void updateStageInERP(isLater ? STAGES_ERP.CONFIRM_ASSITANCE_2 : STAGES_ERP.CONFIRM_ASSITANCE);
    navigation.navigate('ProfilingDeliveryMapScreen', { quest });
  }

  return {
    search,
    step,
    isBusy,
    hasOpenedCredential,
    retry: () => void getIdealStore(),
    confirmStore(store: SuggestedStore) {
      setStep('credential');
      void updateStageInERP(STAGES_ERP.STORE_SELECTED, store.id);
    },
    chooseOtherStore(stores: Suggestion[]) {
      navigation.navigate('ModalSelectStore', {
        stores,
        // Only the selected store changes. The list stays for another visit to the chooser, and
        // the step is left alone, so the trainee returns to the proposal and still has to confirm.
        onSelectOption: ({ store }: Suggestion) => setSearch({ kind: 'found', stores, store }),
      });
    },
    goToEBadge() {
      navigation.navigate('DigitalIDModalScreen');
      // Never reset here, so choosing another store later does not ask for the credential to be
      // opened again.
      setOpenedCredential(true);
    },
    showSummary: () => setStep('summary'),
    goToStore: (store: SuggestedStore, { isLater = false } = {}) =>
      void runExclusive(() => goToStore(store, isLater)),
  };
}
