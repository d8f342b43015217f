/*
 * Shows the video of the job behind a suggested store and starts the joining. The suggestion
 * arrives as a route parameter, `jobOf` turns it into title and video, and `useJoinStore` does the
 * saving. Once `hasJoined` is set, a sheet invites the worker to the trainings, and its button
 * returns to the previous screen.
 */
import { View } from 'react-native';
import { strings } from '@/locales';
import { type BrandOnboarding } from '@/model/Onboarding';
import { analyticsTrack } from '@/services/analytics';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { testids } from '@/theme/testids';
import { StepOverlays } from '../../shared/StepOverlays';
import { onboardingScreenStyles } from '../frame/onboardingStyles';
import { StageSheet } from '../frame/StageSheet';
import { useOnboardingHeader } from '../frame/useOnboardingFrame';
import { VideoPage } from '../frame/VideoPage';
import { jobOf } from './storeRules';
import { useJoinStore } from './useJoinStore';

/**
 * The number of tasks is mentioned only along with a bonus. With "$", a bonus of 50 and 10 tasks,
 * the text is built from "$50" and 10; with a bonus of 0 the tasks are left out.
 */
const invitation = (
  { acquisition_bonus: bonus, task_bonus: tasks }: BrandOnboarding,
  currency: string,
) =>
  bonus === 0
    ? strings.completeTrainingsAndWork
    : strings.completeTrainingsAndWin(`${currency}${bonus}`, tasks);

/** Presents the job that a store offers, and lets the worker take it. */
export function UserTypeDetailsScreen({ navigation, route }: ScreenProps<'UserTypeDetailsScreen'>) {
  const suggestion = route.params?.store;
  // Undefined for a missing suggestion or an unknown vertical. The title is then empty and the
  // page disabled, so that nobody joins a job the app can't present.
  const job = jobOf(suggestion);
  const { userType, shopperDetails, currencySymbol } = useSession();
  const { isBusy, hasJoined, join } = useJoinStore();
  useOnboardingHeader(navigation, job?.title ?? '', navigation.goBack);

  function onPressStartTraining() {
    analyticsTrack('SELECT_BEGING_TRAININGS', {
      source: 'PRE_TRAININGS_SCREEN',
      vehicleType: shopperDetails.vehicle?.type,
      jobType: userType,
      storeSelected: suggestion?.store.id,
    });
    // Going back is enough to reach the courses: the selection hook reloads when the session's
    // settings change, which the join has already caused.
    navigation.goBack();
  }

  return (
    <View style={onboardingScreenStyles.root}>
      <VideoPage
        videoId={job?.videoId}
        isDisabled={!job}
        onPressJoin={() => suggestion && join(suggestion)}
      />
      {hasJoined && suggestion ? (
        <StageSheet
          title={strings.learnToBeQuorviro}
          message={invitation(suggestion.store.brand.configuration, currencySymbol)}
          label={strings.startTraining}
          isDisabled={isBusy}
          onPress={onPressStartTraining}
          testID={testids.onboardingRevamp.registerScreen.finishButton}
        />
      ) : null}
      <StepOverlays isLoading={isBusy} />
    </View>
  );
}
