/*
 * Draws the onboarding step in which a store is proposed and its brand's courses are taken.
 * `useStoreSelection` owns the state, the requests and the handlers; the component turns the
 * resulting `stage` into a body, a footer and, after the courses, a completion sheet. User actions
 * go back to the hook, which changes the stage and so causes the next render. The session supplies
 * the user id, country and currency symbol, and `useOnboardingFrame` supplies the exit overlay.
 */
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/Loading';
import { strings } from '@/locales';
import { type BrandOnboarding } from '@/model/Onboarding';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { testids } from '@/theme/testids';
import { StepOverlays } from '../../shared/StepOverlays';
import { Footer } from '../frame/Footer';
import { Header, headerStates } from '../frame/Header';
import { onboardingScreenStyles } from '../frame/onboardingStyles';
import { StageSheet } from '../frame/StageSheet';
import { useOnboardingFrame } from '../frame/useOnboardingFrame';
import { ConfirmStore } from './ConfirmStore';
import { EmptyState } from './EmptyState';
import { SelectStore } from './SelectStore';
import { Trainings } from './Trainings';
import { useStoreSelection } from './useStoreSelection';

const ids = testids.onboardingRevamp;

/**
 * The two texts depend on separate amounts, so a brand can have one without the other. With "$", a
 * bonus of 50 and 0 tasks, the title is built from "$50" while the message falls back to the plain
 * advice to read the instructions.
 */
const completionTexts = (
  { acquisition_bonus: bonus, task_bonus: tasks }: BrandOnboarding,
  currency: string,
) => ({
  title:
    bonus === 0 ? strings.youAreReadyToStart : strings.forYourTrainingYouWin(`${currency}${bonus}`),
  message:
    tasks === 0 ? strings.readInstructionsCarefully : strings.youWillBeAbleToWithDrawWhen(tasks),
});

/** Proposes a store, and once the worker has joined one, lists its brand's courses. */
export function StoreSelectionScreen({ navigation }: ScreenProps<'StoreSelectionScreen'>) {
  const { userId, country, currencySymbol } = useSession();
  const selection = useStoreSelection(navigation);
  const { stage, proposal, training, isLoading } = selection;
  // Both stages show the course list, so title and header step must not change when the completion
  // sheet opens over it.
  const isTraining = stage === 'TRAINING' || stage === 'FINISHED_TRAINING';
  const exit = useOnboardingFrame(
    navigation,
    isTraining ? strings.onboardingTrainingTitle : strings.onboardingChooseProfileTitle,
  );
  // Used from the store details. It leaves `hasOpenedCredential` alone, unlike the credential card
  // in the course list, which also reports the opening to the hook.
  const openCredential = () => navigation.navigate('DigitalIDModalScreen');

  function renderStage() {
    switch (stage) {
      case 'SELECT_STORE':
        // A new search empties the suggestions but keeps the previous proposal. Testing `proposal`
        // alone would therefore show the old store, with working buttons, while the search is
        // still running.
        return proposal && !selection.isSearching ? (
          <SelectStore
            storeSelected={proposal}
            onConfirmStore={() => selection.onConfirmStore(proposal)}
            onSelectOtherOption={selection.onSelectOtherOption}
          />
        ) : (
          <View style={styles.waiting}>
            <Loading isFullScreen={false} text={strings.weAreLookingForIdealStoreForYou} />
          </View>
        );
      case 'FINISH':
        return (
          proposal && <ConfirmStore storeSelected={proposal} onOpenCredential={openCredential} />
        );
      case 'EMPTY_STATE':
        return <EmptyState onRetryPress={selection.onRetryPress} />;
      // No retry handler is passed here: the hook starts the next search when the app returns from
      // the background.
      case 'EMPTY_STATE_STORES':
        return <EmptyState showNoSpaceAvailable />;
      // Covers TRAINING and FINISHED_TRAINING, so the list stays in place beneath the sheet. The
      // hook sets `training` together with the stage; the check also narrows the type for the
      // spread.
      default:
        return (
          training && (
            <Trainings
              {...training}
              userId={userId}
              currency={currencySymbol}
              navigation={navigation}
              hasOpenedCredential={selection.hasOpenedCredential}
              onOpenCredential={selection.onOpenCredential}
              reloadCourses={selection.reloadCourses}
            />
          )
        );
    }
  }

  return (
    <View style={onboardingScreenStyles.root}>
      <Header
        step={isTraining ? headerStates.FINISH : headerStates.UTG_SELECTION}
        country={country}
      />
      <View style={onboardingScreenStyles.root}>{renderStage()}</View>
      {stage === 'SELECT_STORE' ? null : (
        <Footer
          buttonPressHandler={selection.onPressFooter}
          isLoading={isLoading}
          country={country}
          testID={ids.storeSelectionScreen.continueButton}
        />
      )}
      {stage === 'FINISHED_TRAINING' && training ? (
        <StageSheet
          tag={strings.trainingCompleted}
          {...completionTexts(training.storeConfig.metadata, currencySymbol)}
          label={strings.finish}
          isDisabled={isLoading}
          onPress={selection.onFinishTraining}
          onClose={selection.onDismissSheet}
          testID={ids.registerScreen.finishButton}
        />
      ) : null}
      <StepOverlays isLoading={isLoading} exit={exit} />
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
});
