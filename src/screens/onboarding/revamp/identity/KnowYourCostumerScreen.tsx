/*
 * Draws the identity check as one screen whose body follows the stage that useIdentityCheck
 * returns. The answer options are loaded here and handed to that hook, which owns both forms, the
 * progress and the press handlers. Data then flows down to one of two forms, and presses flow back
 * up through the hook's handlers. The header, footer and overlays stay in place while the form
 * between them is swapped.
 */
import { useRef } from 'react';
import { type ScrollView, View } from 'react-native';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { testids } from '@/theme/testids';
import { FormArea } from '../../shared/fields';
import { StepOverlays } from '../../shared/StepOverlays';
import { useOnboardingData } from '../../shared/useOnboardingData';
import { Footer } from '../frame/Footer';
import { Header, headerStates } from '../frame/Header';
import { onboardingScreenStyles } from '../frame/onboardingStyles';
import { StageSheet } from '../frame/StageSheet';
import { useOnboardingFrame } from '../frame/useOnboardingFrame';
import { DocumentUploadForm } from './DocumentUploadForm';
import { useIdentityCheck } from './useIdentityCheck';
import { UserInformationForm } from './UserInformationForm';

const ids = testids.onboardingRevamp.documentsScreen;

/** The identity check: personal information, then the document photos. */
export function KnowYourCostumerScreen(props: ScreenProps<'KnowYourCostumerScreen'>) {
  const { country } = useSession();
  // Shared with the hook: FormArea attaches it, and the hook scrolls through it to the top or to
  // the end.
  const scrollView = useRef<ScrollView>(null);
  const options = useOnboardingData(country, 'onboarding-answers');
  const check = useIdentityCheck(props, scrollView, options.data);
  const { stage, validations, hasStoreChoice } = check;
  // check.goBack is undefined once the stage is completed, so the frame then gets no step to go
  // back to.
  const exit = useOnboardingFrame(props.navigation, strings.onboardingRegisterTitle, check.goBack);
  // Also true while the options load, whereas the document form gets check.isBusy alone, as it
  // needs no options.
  const isLoading = check.isBusy || options.isLoading;

  // The branches test for 'information' alone, so in 'completed' the document form stays mounted
  // under the sheet. The sheet waits until hasStoreChoice is known, since its texts and the action
  // behind both of its handlers depend on it.
  return (
    <View style={onboardingScreenStyles.root}>
      <Header
        step={stage === 'completed' ? headerStates.FINISH : headerStates.REGISTER}
        country={country}
      />
      <FormArea
        ref={scrollView}
        errorReports={(stage === 'information' ? check.information : check.documents).errorReports}
        onRetry={stage === 'information' ? options.retry : undefined}
      >
        {stage === 'information' ? (
          <UserInformationForm
            form={check.information}
            onboardingData={options.data}
            validations={validations}
          />
        ) : (
          <DocumentUploadForm
            form={check.documents}
            validations={validations}
            isLoading={check.isBusy}
            imageProgress={check.imageProgress}
          />
        )}
      </FormArea>
      <Footer
        buttonPressHandler={check.onNextButtonPress}
        isLoading={isLoading}
        country={country}
        testID={ids.nextButton}
      />
      {stage === 'completed' && hasStoreChoice !== undefined ? (
        <StageSheet
          tag={strings.documentsCompleted}
          title={hasStoreChoice ? strings.letsChooseFavoriteStore : strings.youAreWelcome}
          message={
            hasStoreChoice ? strings.theNextStepsChooseStore : strings.keepGoingWithYourProcess
          }
          label={hasStoreChoice ? strings.continue : strings.great}
          isDisabled={isLoading}
          onPress={check.finishOnboardingPress}
          onClose={check.finishOnboardingPress}
          testID={ids.finishOnboarding}
        />
      ) : null}
      <StepOverlays needsProfile isLoading={isLoading} exit={exit} />
    </View>
  );
}
