/*
 * Shows a trainee the body that fits the current state of the store search: a retry page, a
 * spinner, or the page of the current step. useLocationReady gates useIdealStore, which starts
 * searching once the location is ready, so until then the spinner sits beneath the full-screen
 * location request. The found store and its alternatives come from the search state. The buttons
 * pass them back to the hook's actions, which move the step from proposal to credential to summary
 * and then leave for the route screen.
 */
import { View } from 'react-native';
import { LocationRequest } from '@/components/location/LocationRequest';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { StepOverlays } from '../shared/StepOverlays';
import { useSignupExit } from '../shared/useSignupExit';
import {
  CredentialView,
  ProposalView,
  RetryView,
  SearchingView,
  SummaryView,
} from './IdealStoreViews';
import { traineeStyles } from './traineeViews';
import { useIdealStore } from './useIdealStore';
import { useLocationReady } from './useLocationReady';

/** Finds the store where a trainee takes the in-store training. */
export function IdealStoreScreen({ navigation }: ScreenProps<'IdealStoreScreen'>) {
  const exit = useSignupExit(navigation, 'gate');
  const { isLocationReady, openTheSettings } = useLocationReady();
  const { search, step, ...choice } = useIdealStore(navigation, isLocationReady);

  // The order of the checks matters. Only a found search carries store and stores, so the failed
  // and searching kinds must return before they are read. isBusy then hides the summary while
  // goToStore fetches and saves the task.
  function renderStep() {
    if (search.kind === 'failed') return <RetryView onRetry={choice.retry} />;
    if (search.kind === 'searching') return <SearchingView showsText />;
    if (choice.isBusy) return <SearchingView />;
    const { store, stores } = search;
    switch (step) {
      case 'proposal':
        return (
          <ProposalView
            store={store}
            onConfirm={() => choice.confirmStore(store)}
            onChooseOther={() => choice.chooseOtherStore(stores)}
          />
        );
      case 'credential':
        return (
          <CredentialView
            hasOpenedCredential={choice.hasOpenedCredential}
            onOpenCredential={choice.goToEBadge}
            onContinue={choice.showSummary}
          />
        );
      case 'summary':
        // Both ways out run the same goToStore; isLater only changes which stage is reported.
        return (
          <SummaryView
            store={store}
            onOpenCredential={choice.goToEBadge}
            onGoNow={() => choice.goToStore(store)}
            onGoLater={() => choice.goToStore(store, { isLater: true })}
          />
        );
    }
  }

  return (
    <View style={[traineeStyles.screen, traineeStyles.underHeader]}>
      {renderStep()}
      {isLocationReady ? null : (
        <LocationRequest
          isFullScreen
          texts={{ title: strings.locationRequestTitle, message: strings.locationDisabled }}
          askForPermissionsHandler={() => void openTheSettings()}
          // Under this screen is the stores map, which is no place for a trainee.
          dismissAction={exit.confirmSignupExit}
        />
      )}
      <StepOverlays needsProfile exit={exit} />
    </View>
  );
}
