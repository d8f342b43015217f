/*
 * Tells the worker that the task is cancelled and offers one button to leave. The button and the
 * back action both call `onPressDone`, so the caller alone decides which screens are removed.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { AnimatedView } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { SuccessPage } from '@/screens/forms/shared/SuccessPage';
import { useBackOverride } from '@/services/navigation/useBackOverride';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';

/**
 * The scale's lightest use here is text and the button's background, so both follow the theme if
 * `x100` changes.
 */
const white = color.neutral.x100;

/** Every way out goes through `onPressDone`: the cancelled task's screens are still on the stack. */
export function CancelledView({ quest, onPressDone }: { quest: Quest; onPressDone: () => void }) {
  const ids = testids.cancelScreen;
  // Without this override, going back would pop to a screen of the task that has just been
  // cancelled.
  useBackOverride(useNavigation(), onPressDone);

  // The title fades in after half a second and the button after a full second, so the result is
  // read before the way out appears.
  return (
    <SuccessPage
      heading={
        <>
          <QoText type="heading3" color={white} isCentred>
            {strings.task.toUpperCase()}
          </QoText>
          <QoText color={white} isCentred testID={ids.brand}>
            {quest.brand?.name}
          </QoText>
        </>
      }
    >
      <AnimatedView motion="fadeInUp" delay={500}>
        <QoText role="status" type="heading2" color={white} isCentred testID={ids.title}>
          {strings.questCancelled}
        </QoText>
      </AnimatedView>
      <AnimatedView motion="fadeInUp" delay={1000} style={styles.button}>
        <Button
          text={strings.questGoBack}
          noUppercase
          backgroundColor={white}
          onPress={onPressDone}
          testID={ids.buttonBack}
        />
      </AnimatedView>
    </SuccessPage>
  );
}

const styles = StyleSheet.create({ button: { width: '100%' } });
