/*
 * Shows a dialog whose parts appear according to the props given: an alert strip, a graphic, a
 * header, a body, up to three buttons and a close button. It has no open state, so the owner shows
 * and hides it by mounting and unmounting it, and the handlers only report presses.
 * `DoubleTapShield` is keyed by the header and the first two button texts, so a new question in
 * the same dialog mounts a fresh shield; a change of body text alone does not. The toast is
 * rendered inside the modal as well, beside the backdrop.
 */
import { type ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppModal } from '@/platform/dialogs/appModal';
import { translucent } from '@/theme/color';
import { face, typeface } from '@/theme/font';
import { type Glyph } from '@/theme/glyphs';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { Button } from '../Button';
import { hitSlopFor } from '../hitSlop';
import { Icon } from '../Icon';
import { DoubleTapShield } from '../PressShield';
import { componentTheme } from '../theme';
import { QuorviToast } from '../toast/QuorviToast';
import { closeButtonStyles } from './modalStyles';

const { color, font } = tokens.qo;
const ids = componentTheme.testids.modalComponent;

export type ModalComponentProps = {
  mainContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Styles `bodyText` and wins over `bodyTextStyle`; a `bodyView` has to bring its own font.
   */
  regularFont?: StyleProp<TextStyle>;
  /**
   * Used for the header and all three buttons, where it wins over the text style passed for each.
   */
  boldFont?: StyleProp<TextStyle>;
  /**
   * Applied after `boldFont`, so it wins where both set the same key.
   */
  boldWeight?: StyleProp<TextStyle>;
  /** Takes precedence over `icon`. */
  image?: ImageSourcePropType;
  /**
   * The image gets no default size here, so its dimensions must come from this style or from the
   * source.
   */
  imageStyle?: StyleProp<ImageStyle>;
  icon?: Glyph;
  iconSize?: number;
  iconColor?: string;
  iconStyle?: StyleProp<TextStyle>;
  /**
   * Goes to whichever graphic is drawn, the image or the icon.
   */
  graphicTestID?: string;
  /**
   * The header's text element is rendered even when this is missing, unlike the body and the
   * buttons.
   */
  headerText?: string;
  /**
   * Cannot change the header's colour: `headerColor` comes last in the style array.
   * `bodyTextStyle` is limited in the same way.
   */
  headerTextStyle?: StyleProp<TextStyle>;
  headerTextTestID?: string;
  bodyText?: string;
  bodyTextStyle?: StyleProp<TextStyle>;
  bodyTextTestID?: string;
  /**
   * Shown below `bodyText`, not in place of it, when both are given.
   */
  bodyView?: ReactNode;
  bodyViewStyle?: StyleProp<ViewStyle>;
  /**
   * A button exists only if it has a text; a handler alone does not bring it up.
   */
  upperButtonText?: string;
  upperButtonTextStyle?: StyleProp<TextStyle>;
  upperButtonStyle?: StyleProp<ViewStyle>;
  upperButtonHandler?: () => void;
  upperButtonTestID?: string;
  /**
   * The exception among the button texts: while `isLoading` is set the bottom button is rendered
   * even without one, since it carries the spinner.
   */
  bottomButtonText?: string;
  /** The third button looks like the bottom one. */
  bottomButtonTextStyle?: StyleProp<TextStyle>;
  /**
   * Shared with the third button, so a size or fill set here changes both.
   */
  bottomButtonStyle?: StyleProp<ViewStyle>;
  bottomButtonhandler?: () => void;
  bottomButtonTestID?: string;
  thirdButtonText?: string;
  thirdButtonHandler?: () => void;
  thirdButtonTestID?: string;
  /** Shows a spinner on the bottom button; the others stay pressable. */
  isLoading?: boolean;
  /**
   * Its presence brings up the close button in the corner. The hardware back button does not call
   * it; that goes to `onBack`.
   */
  onModalClose?: () => void;
  /** Called for the hardware back button, which otherwise does nothing. */
  onBack?: () => void;
  /**
   * Switches the alert strip on; `alertMessage` and `alertStyle` have no effect without it.
   */
  haveAlert?: boolean;
  alertMessage?: string;
  /**
   * Without it the strip has no background of its own and the default text colour.
   */
  alertStyle?: { backgroundColor: string; color: string };
};

/** The kit's dialog, visible while mounted. */
export function ModalComponent(props: ModalComponentProps) {
  const { boldFont, boldWeight, regularFont, onModalClose } = props;
  // The insets become padding of the backdrop, so the card is centred between the system bars
  // while the dark colour still reaches the screen's edges.
  const { top, bottom } = useSafeAreaInsets();
  // A nested array is a valid style in React Native, so `bold` can be placed inside other style
  // arrays as it is.
  const bold = [boldFont, boldWeight];
  // Built once because the bottom and the third button both use it.
  const bottomTextStyle = [props.bottomButtonTextStyle, bold];
  // A dialog can stay mounted while its owner replaces one question with another.
  const question = [props.headerText, props.upperButtonText, props.bottomButtonText].join('\n');

  return (
    <AppModal onBack={props.onBack}>
      <View style={[styles.backdrop, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={[styles.card, props.mainContainerStyle]}>
          <ScrollView
            style={styles.scroll}
            contentContainerStyle={styles.content}
            keyboardShouldPersistTaps="handled"
          >
            {props.haveAlert ? (
              <Text
                style={[
                  styles.alert,
                  {
                    backgroundColor: props.alertStyle?.backgroundColor,
                    color: props.alertStyle?.color,
                  },
                ]}
              >
                {props.alertMessage}
              </Text>
            ) : null}
            <Graphic {...props} />
            <Text
              testID={props.headerTextTestID ?? ids.headerText}
              style={[styles.header, props.headerTextStyle, bold, styles.headerColor]}
            >
              {props.headerText}
            </Text>
            {props.bodyText ? (
              <Text
                testID={props.bodyTextTestID ?? ids.bodyText}
                style={[styles.body, props.bodyTextStyle, regularFont, styles.bodyColor]}
              >
                {props.bodyText}
              </Text>
            ) : null}
            {props.bodyView ? <View style={props.bodyViewStyle}>{props.bodyView}</View> : null}
            {props.upperButtonText ? (
              <Button
                text={props.upperButtonText}
                textStyle={[props.upperButtonTextStyle, bold]}
                containerStyle={props.upperButtonStyle}
                onPress={props.upperButtonHandler}
                testID={props.upperButtonTestID ?? ids.upperButton}
              />
            ) : null}
            {props.bottomButtonText || props.isLoading ? (
              <Button
                text={props.bottomButtonText}
                textStyle={bottomTextStyle}
                containerStyle={props.bottomButtonStyle}
                onPress={props.bottomButtonhandler}
                isLoading={props.isLoading}
                testID={props.bottomButtonTestID ?? ids.bottomButton}
              />
            ) : null}
            {props.thirdButtonText ? (
              <Button
                text={props.thirdButtonText}
                textStyle={bottomTextStyle}
                containerStyle={props.bottomButtonStyle}
                onPress={props.thirdButtonHandler}
                testID={props.thirdButtonTestID ?? ids.thirdButton}
              />
            ) : null}
          </ScrollView>
          {onModalClose ? (
            <Pressable
              role="button"
              aria-label={componentTheme.string.close}
              hitSlop={hitSlopFor(15)}
              onPress={onModalClose}
              style={closeButtonStyles.closeModalContainer}
            >
              <Icon name="close" size={15} color={color.neutral.x500} />
            </Pressable>
          ) : null}
        </View>
        <DoubleTapShield key={question} />
      </View>
      <QuorviToast isInDialog />
    </AppModal>
  );
}

/**
 * Takes the dialog's whole props and draws at most one graphic. The size and colour defaults
 * concern the icon alone.
 */
function Graphic({
  image,
  imageStyle,
  icon,
  iconSize = 120,
  iconColor = color.negative.x700,
  iconStyle,
  graphicTestID = ids.image,
}: ModalComponentProps) {
  if (image) {
    return <Image source={image} resizeMode="contain" style={imageStyle} testID={graphicTestID} />;
  }
  // With neither image nor icon nothing is rendered, and the header moves up.
  if (!icon) return null;
  return (
    <Icon name={icon} size={iconSize} color={iconColor} style={iconStyle} testID={graphicTestID} />
  );
}

/**
 * `scroll` does not grow, so a short dialog is only as tall as its content. Once the card reaches
 * its maximum height, the content scrolls inside it. The close button lies outside the scroll view
 * and stays in place.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: translucent(color.neutral.x700, '80'),
  },
  card: {
    width: '90%',
    // Long text scrolls on a short screen, so that the buttons stay reachable.
    maxHeight: '95%',
    padding: rem(30),
    borderRadius: rem(10),
    backgroundColor: color.neutral.x100,
  },
  scroll: { flexGrow: 0 },
  content: { alignItems: 'center' },
  alert: {
    ...face(font.subtitle2),
    alignSelf: 'flex-end',
    lineHeight: 16,
    letterSpacing: 0.5,
    textAlign: 'center',
    paddingHorizontal: rem(8),
    paddingVertical: rem(2),
    borderRadius: rem(2),
  },
  header: { ...face(font.heading2), textAlign: 'center' },
  headerColor: { color: color.neutral.x700 },
  body: { ...typeface(font.body1), textAlign: 'center' },
  bodyColor: { color: color.neutral.x600 },
});
