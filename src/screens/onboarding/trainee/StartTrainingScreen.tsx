/*
 * Shows the last page before the training and leads from there to the task list. Pressing start
 * saves the IN_STORE step, empties the stack down to its first screen, waits for that transition
 * and then opens QuestsScreen with values from the quest and the session. The quest is supplied by
 * withTrainingQuest, and the back button navigates to the route screen by name with the same
 * quest.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { BackButton } from '@/components/header/BackButton';
import { NavHeader } from '@/components/header/NavHeader';
import { Text } from '@/components/Text';
import { pause } from '@/lib/pause';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { TrainingStatus } from '@/model/User';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { openSignupHelp } from '../shared/openSignupHelp';
import { StepOverlays } from '../shared/StepOverlays';
import { useSignupExit } from '../shared/useSignupExit';
import { FilledButton, TraineePage, traineeStyles } from './traineeViews';
import { useSaveTrainingStep } from './useSaveTrainingStep';
import { type TrainingScreenProps, withTrainingQuest } from './withTrainingQuest';

/** Lets the pop's transition finish before the task list is pushed. */
const POP_DURATION_MS = 300;

function StartScreen({ navigation, quest }: TrainingScreenProps) {
  const exit = useSignupExit(navigation, 'gate');
  const { userId, userTypeId } = useSession();
  const saveTrainingStep = useSaveTrainingStep();
  const { runExclusive } = useExclusive();

  // The steps depend on their order. A quest without a store ends here before anything is saved,
  // and a failed save, already alerted, leaves the trainee on this page. Only then is the stack
  // popped. The whole sequence, the 300 ms pause included, runs inside runExclusive.
  async function openQuestsScreen() {
    const { store, location, brand } = quest;
    if (!store || !(await saveTrainingStep(TrainingStatus.IN_STORE, quest))) return;
    // Drops the training steps from the stack, so going back from the task list does not lead into
    // them. This screen goes away too, but the function carries on with the quest and session
    // values it captured.
    navigation.popToTop();
    await pause(POP_DURATION_MS);
    // Built from the quest as it was loaded for the route; isDummyTaskType is always true when the
    // list is opened from here.
    const params = { store, location, userId, userTypeId, isDummyTaskType: true, brand };
    navigation.navigate('QuestsScreen', params);
  }

  // Passed to TraineePage as its buttons, so the help row stays in the bar below the scrolling
  // text, next to the start button. The row may wrap, which lets a long question and the chat link
  // take two lines.
  const footer = (
    <>
      <View style={styles.help}>
        <Icon name={icons.helpCircle} size={20} color={color.informative.x700} />
        <Text size="regular">{strings.questions}</Text>
        <Text
          size="regular"
          color="blue"
          underlined="underline"
          onPress={() => void openSignupHelp()}
        >
          {strings.chatWithUs}
        </Text>
      </View>
      <FilledButton
        text={strings.startTraining}
        onPress={() => void runExclusive(openQuestsScreen)}
      />
    </>
  );

  // After a restart the route to the store is not on the stack, but the stores map is.
  const goBack = () => navigation.navigate('ProfilingDeliveryMapScreen', { quest });

  // This screen renders its own NavHeader, which takes up space in the layout. That is why it uses
  // the screen style without underHeader, unlike the store choice and the route screen.
  return (
    <View style={traineeStyles.screen}>
      <NavHeader leftButton={<BackButton goBack={goBack} />} rightButtons="none" />
      <TraineePage buttons={footer}>
        <Image aria-hidden source={image.img.profilingStartTraining} />
        <Text size="large" fontFamily="bold" textAlign="center">
          {`${strings.startTrainingTitle} $300`}
        </Text>
        <Text size="medium" textAlign="center">
          {strings.startTrainingCopy}
        </Text>
      </TraineePage>
      <StepOverlays needsProfile exit={exit} />
    </View>
  );
}

/**
 * Without a quest the wrapper replaces the route with the store choice, and StartScreen never
 * mounts.
 */
export const StartTrainingScreen = withTrainingQuest(StartScreen);

const styles = StyleSheet.create({
  help: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    marginBottom: 8,
  },
});
