/*
 * Lists the courses and leads to a course, to the in-store training or to the end of the signup
 * step. The hook useTrainingStep supplies the list and the handlers, while the route parameter
 * finishedTraining decides between two modes. Before the in-store training the cards are the way
 * on; after it the footer button and a bottom sheet both lead to SignupTrainingFinished.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { LoadingArea } from '@/components/LoadingArea';
import { ModalBottom } from '@/components/modals/ModalBottom';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { FormArea } from '@/screens/onboarding/shared/fields';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { RetryNotice } from '../RetryNotice';
import { FooterView } from './FooterView';
import { headerStates, HeaderView } from './HeaderView';
import { REWARDS } from './secondFlowRules';
import { StepFrame } from './StepFrame';
import { TrainingCard } from './TrainingCard';
import { useTrainingStep } from './useTrainingStep';

const SHEET_DELAY_MS = 100;

/** The online courses, which lead to the in-store training. The trainee returns here after it. */
export function SignupTrainingStepScreen({
  navigation,
  route,
}: ScreenProps<'SignupTrainingStepScreen'>) {
  // Compared with true, so that missing params count as not finished.
  const hasFinished = route.params?.finishedTraining === true;
  const { courses, isBusy, onPressCourse, onPressInStore } = useTrainingStep(
    navigation,
    hasFinished,
  );
  // Pending courses come first, so a course moves below them once a reload reports it as
  // completed.
  const cards = [...courses.pending, ...courses.completed];
  // True during a reload as well as the first load, since each load sets this status again.
  const isLoading = courses.status === 'loading';
  // Shared by the footer and the sheet, so a trainee who closes the sheet still has a way on.
  const finishTraining = () => navigation.navigate('SignupTrainingFinished');

  // The notices and the cards are chosen independently. After a failed reload the retry notice
  // stands above the cards of the previous list, while the notice for an empty list needs the
  // status to be ready and so stays away during a load.
  return (
    <StepFrame
      navigation={navigation}
      title={strings.signupTrainingHeaderTitle}
      // A trainee who has finished need not wait for the list.
      isLoading={isBusy || (isLoading && !hasFinished)}
    >
      <FormArea>
        <HeaderView step={headerStates.TRAINING} />
        <View style={styles.heading}>
          <Text size="xlarge" fontFamily="bold">
            {strings.signupTrainingScreenTitle(REWARDS.total)}
          </Text>
          <Text size="regular">{strings.signupTrainingScreenText}</Text>
        </View>
        {isLoading && hasFinished ? <LoadingArea /> : null}
        {courses.status === 'failed' ? (
          <RetryNotice message={strings.troublesToLoadPage} onRetry={courses.reload} />
        ) : null}
        {courses.status === 'ready' && cards.length === 0 ? (
          <RetryNotice message={strings.no_courses_available} onRetry={courses.reload} />
        ) : null}
        {courses.offersInStore ? (
          <TrainingCard
            course={{
              title: strings.signupTrainingInStore,
              completed: hasFinished,
              isOnline: false,
            }}
            onPress={onPressInStore}
          />
        ) : null}
        {cards.map((course) => (
          <TrainingCard
            key={course.moduleId}
            course={course}
            onPress={() => onPressCourse(course)}
          />
        ))}
      </FormArea>
      <FooterView
        showHelp
        showButton={hasFinished}
        buttonPressHandler={finishTraining}
        testID={testids.registerScreen.next2Button}
      />
      {hasFinished ? <FinishedSheet onFinish={finishTraining} /> : null}
    </StepFrame>
  );
}

/**
 * Opens a sheet 100 ms after it is mounted, which happens only for a trainee who has finished.
 * Closing it merely hides it: the effect has no dependencies, so later renders of the screen do
 * not start the timer again.
 */
function FinishedSheet({ onFinish }: { onFinish: () => void }) {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOpen(true), SHEET_DELAY_MS);
    // Stops the timer if the screen goes away within the delay, so that it does not set state
    // afterwards.
    return () => clearTimeout(timer);
  }, []);

  if (!isOpen) return null;
  return (
    <ModalBottom onClose={() => setOpen(false)}>
      <View style={styles.sheet}>
        <Image
          aria-hidden
          source={image.img.profilingTrainingMoney}
          resizeMode="contain"
          style={styles.money}
        />
        <Text size="xlarge" fontFamily="bold" textAlign="center">
          {strings.signupFinishedModalTitle(REWARDS.finishedSheet)}
        </Text>
        <Text size="medium" textAlign="center">
          {strings.signupFinishedModalCopy}
        </Text>
        <Button
          text={strings.finish}
          noUppercase
          backgroundColor={color.brand.primary}
          onPress={() => {
            // Closed before navigating, because this screen may stay mounted beneath the next one
            // and would then still show the sheet on return.
            setOpen(false);
            onFinish();
          }}
        />
      </View>
    </ModalBottom>
  );
}

const styles = StyleSheet.create({
  heading: { gap: 8, marginHorizontal: '5%', marginBottom: rem(16) },
  sheet: { alignItems: 'center', gap: 12, padding: rem(24) },
  money: { width: rem(80), height: rem(80) },
});
