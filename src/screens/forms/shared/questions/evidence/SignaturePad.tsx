/*
 * Shows the signature field: a button and a tappable frame that both start signing, a check mark
 * that changes colour once there is an answer, and a modal for location problems. `useSigning`
 * owns the location check and the handlers, and `Pad` displays them. When a location check
 * applies, a press leads through a spinner either to the signature screen or to the modal, where
 * the worker can continue or cancel.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Button } from '@/app-components/Button';
import { Icon } from '@/app-components/Icon';
import { ModalComponent } from '@/app-components/modal/ModalComponent';
import { Spinner } from '@/app-components/Spinner';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { CachedImage } from '@/platform/media/cachedImage';
import { noPositionTexts } from '@/services/location/findPosition';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { icons } from '@/theme/icons';
import { orderFlowStyles } from '@/theme/orderFlowStyles';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { type SignaturePadProps } from '../fields.types';
import { usePhotoUris } from './usePhotoUris';
import { useSigning } from './useSigning';

/** Signature field. Signing happens on `SignatureCaptureScreen`. */
export function SignaturePad(props: SignaturePadProps) {
  const { question, answer, error } = props;
  // `locationCheck` is a value that has to re-render `Pad` when it changes, so it is kept apart
  // from the handlers, which go through `useStable`.
  const { locationCheck, ...signing } = useSigning(props);
  const handlers = useStable(signing);
  return (
    <Pad
      question={question}
      answer={answer}
      error={error}
      locationCheck={locationCheck}
      {...handlers}
    />
  );
}

type Props = Pick<SignaturePadProps, 'question' | 'answer' | 'error'> &
  ReturnType<typeof useSigning>;

/**
 * Chooses the modal's texts; undefined keeps the modal closed. With 'warning' a position was found
 * but `isNearCustomer` refused it, while the remaining values say why no position was found.
 */
function warningTextOf(check: Props['locationCheck']) {
  if (check === 'idle' || check === 'locating') return undefined;
  if (check === 'warning') {
    return { title: strings.invalid_location_title, body: strings.invalid_location_copy };
  }
  // The returns above leave only the `NoPosition` values for `check`, which is what lets it be
  // passed on here.
  const { title, body } = noPositionTexts(check);
  return { title, body: `${body}\n\n${strings.sign_without_location}` };
}

/**
 * `warning` collects the props not named here, among them the handlers for the modal's two
 * buttons.
 */
const Pad = memo(function Pad({ question, answer, locationCheck, onPressSign, ...warning }: Props) {
  const warningText = warningTextOf(locationCheck);
  // Only the first stored image is displayed. `usePhotoUris` leaves out a path until it has been
  // resolved, so `signature` is undefined at first and the frame stays empty. The check mark looks
  // at `answer` instead and does not wait for the image.
  const [signature] = usePhotoUris((answer ?? []).slice(0, 1).map(({ local }) => local));
  return (
    <View style={styles.field}>
      <Button
        text={strings.sign_here}
        textStyle={orderFlowStyles.buttonText}
        containerStyle={styles.button}
        onPress={onPressSign}
        testID={testids.forms.openSignature}
      />
      {question.title ? <Text style={styles.title}>{question.title}</Text> : null}
      <Pressable
        role="button"
        aria-label={strings.sign_here}
        onPress={onPressSign}
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
        testID={testids.common.signature}
      >
        <View style={styles.frame}>
          {signature ? <CachedImage source={signature.uri} style={styles.picture} /> : null}
          {locationCheck === 'locating' ? <Spinner size={40} style={styles.spinner} /> : null}
        </View>
        <Icon
          name={icons.checkCircle}
          size={50}
          color={answer?.length ? color.positive.x700 : color.neutral.x400}
        />
      </Pressable>
      {warningText ? (
        <ModalComponent
          icon={icons.crosshairsOff}
          iconSize={55}
          iconColor={color.brand.primary}
          headerText={warningText.title}
          bodyText={warningText.body}
          upperButtonText={strings.continue}
          upperButtonTextStyle={orderFlowStyles.buttonText}
          upperButtonStyle={[orderFlowStyles.button, styles.upper]}
          upperButtonHandler={warning.onPressContinue}
          bottomButtonText={strings.cancel}
          bottomButtonTextStyle={orderFlowStyles.buttonTextBlue}
          bottomButtonStyle={styles.lower}
          bottomButtonhandler={warning.onPressCancel}
        />
      ) : null}
    </View>
  );
});

/**
 * `overflow: 'hidden'` clips the picture to the rounded frame, and `absoluteFill` lays the spinner
 * over the frame without moving the picture.
 */
const styles = StyleSheet.create({
  field: { alignItems: 'center', marginHorizontal: rem(24), marginBottom: rem(24) },
  button: {
    alignSelf: 'stretch',
    minHeight: 48,
    borderRadius: rem(5),
    backgroundColor: color.brand.primary,
  },
  title: {
    ...typeface(font.body1),
    marginTop: rem(12),
    textAlign: 'center',
    color: color.neutral.x700,
  },
  touch: { alignItems: 'center', gap: rem(8), marginTop: rem(12) },
  pressed: { opacity: 0.5 },
  frame: {
    width: 240,
    height: 125,
    borderWidth: 1,
    borderRadius: rem(5),
    borderColor: color.neutral.x400,
    backgroundColor: color.neutral.x100,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  spinner: StyleSheet.absoluteFill,
  upper: { alignSelf: 'stretch', marginTop: rem(24) },
  lower: { alignSelf: 'stretch', minHeight: 48, marginTop: rem(8) },
});
