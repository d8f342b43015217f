/*
 * Turns a task's status into a row of buttons with a message below. `footerButtons` decides from
 * the props which buttons exist, and ActionButton draws them by variant. A press sends the
 * button's type, with `taskData` as payload, to `onPressHandler`. Message picks its text from the
 * same status, but is left out while the task has soft rejects.
 */
import { Image, Text, View } from 'react-native';
import { tokens } from '@/theme/tokens';
import { SHOPPER_STATUS, TASK_STATUS, type TaskAction } from '../actions';
import { Button } from '../Button';
import { Icon } from '../Icon';
import { componentTheme } from '../theme';
import { type CardFonts, fontStyles } from './fonts';
import { type FooterButton, footerButtons, type FooterInput } from './footerButtons';
import { LimitMessage } from './LimitMessage';
import { FooterStyles as styles } from './taskStyles';

const { image, string, testids } = componentTheme;

export type TaskFooterProps = FooterInput &
  CardFonts & {
    onPressHandler?: (action: TaskAction) => void;
    dueTime?: string;
    /**
     * Read for the disabled status alone.
     */
    text?: string;
    taskLimit?: number;
    inProgressMessage?: string;
    penaltyMessage?: string;
    punishmentPeriod?: string;
  };

/** The buttons and messages for a task's status. */
export function TaskFooter(props: TaskFooterProps) {
  // The default keeps the payload an object when no task data is passed.
  const { taskData = {}, onPressHandler } = props;
  // The button type serves as the React key below, so the list must not hold the same type twice.
  const buttons = footerButtons(props);

  return (
    <View>
      {buttons.length > 0 ? (
        <View style={styles.buttons}>
          {buttons.map((button) => (
            <ActionButton
              key={button.type}
              button={button}
              fonts={props}
              onPress={() => onPressHandler?.({ type: button.type, payload: taskData })}
            />
          ))}
        </View>
      ) : null}
      {(props.countSoftReject ?? 0) > 0 ? null : <Message {...props} />}
    </View>
  );
}

/**
 * Pairs the container style with the label style for a button variant. ActionButton indexes this
 * table directly, so a new variant in `footerButtons` needs an entry here.
 */
const variantStyles = {
  filled: { box: styles.blueBackground, label: styles.whiteText },
  accent: { box: styles.reservedContainer, label: styles.whiteText },
  outlined: { box: styles.availableContainer, label: styles.outlinedText },
  text: { box: styles.cancelContainer, label: styles.blueText },
  grey: { box: styles.grayBackground, label: styles.grayText },
  lost: { box: styles.blueBackgroundDisabled, label: styles.whiteText },
} as const;

type ActionButtonProps = { button: FooterButton; fonts: CardFonts; onPress: () => void };

function ActionButton({ button, fonts, onPress }: ActionButtonProps) {
  // Variant and state are separate: `dimmed` merely changes the label's style and leaves the
  // button pressable, whereas `disabled` is what gets passed on to block it.
  const { box, label } = variantStyles[button.variant];
  const { regular, bold } = fontStyles(fonts);
  // A label holds either a key into the translated strings or a finished text to show as it is.
  return (
    <Button
      text={'key' in button.label ? string[button.label.key] : button.label.text}
      textStyle={[
        label,
        button.variant === 'text' ? regular : bold,
        button.dimmed && styles.dimmed,
      ]}
      containerStyle={[box, button.full ? styles.fullWidthButton : styles.halfButton]}
      disabled={button.disabled}
      onPress={onPress}
      testID={button.testID}
    />
  );
}

function Message(props: TaskFooterProps) {
  const { regular, boldFamily, bold } = fontStyles(props);

  switch (props.status) {
    case TASK_STATUS.withCourses:
      return (
        <View style={styles.centeredContent}>
          <Image source={image.icon.Alert} resizeMode="contain" style={styles.disabledIcon} />
          <Text style={[styles.orangeText, boldFamily]}>{string.trainingWarning}</Text>
        </View>
      );
    // Both limit statuses share one message; the number differs because the cards fall back to 5
    // or 15.
    case TASK_STATUS.limit:
    case TASK_STATUS.limitBellvo:
      return <LimitMessage limit={props.taskLimit} fonts={props} />;
    case TASK_STATUS.disabled:
      return (
        <View style={styles.centeredContent}>
          <Icon name="lock" size={24} color={tokens.qo.color.neutral.x600} />
          <Text style={[styles.textStyle, bold]} testID={testids.tasks.disabledText}>
            {props.text}
          </Text>
        </View>
      );
    // `dueTime` follows the text directly, so a space between them has to come from the string
    // itself.
    case TASK_STATUS.reserved:
      return (
        <Text style={[styles.confirmMessage, regular]}>
          {string.reserved}
          {props.dueTime}
        </Text>
      );
    case SHOPPER_STATUS.InProgress:
      // Orders without a message come with a blank string.
      return props.inProgressMessage?.trim() ? (
        <Text style={[styles.inProgressText, regular]}>{props.inProgressMessage}</Text>
      ) : null;
    // Shows the penalty message with the length of the punishment in bold below it.
    case SHOPPER_STATUS.Canceled:
      return (
        <View style={styles.penaltyContainer}>
          <Text style={[styles.penaltyText, regular]}>{props.penaltyMessage}</Text>
          <Text style={[styles.penaltyText, bold]}>{props.punishmentPeriod}</Text>
        </View>
      );
    // Statuses without a message, including undefined, render nothing.
    default:
      return null;
  }
}
