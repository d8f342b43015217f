/*
 * Asks the backend to send the customer a new PIN and explains the limits of doing so. The button
 * runs the request through useExclusive, whose isBusy shows the loading indicator. The outcome
 * goes to the order's record in the store, where the PIN entry screen reads the block and the
 * waiting time. After a sent PIN or a reached limit the screen closes and a toast tells the
 * result; other failures show an alert and leave it open.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { resendCode } from '@/services/api/restApi';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { deliveryStyles } from '../shared/deliveryStyles';
import { showFailureAlert } from '../shared/failureAlert';
import { Instruction } from './Instruction';
import { PinPage } from './PinPage';
import { EXCESSIVE_RESENDING, RESEND_WAIT_MS } from './pinRules';
import { showPinToast } from './pinToast';

async function handleResendCode(quest: Quest, close: () => void) {
  const { id, reservation } = quest;
  const result = await resendCode(reservation?.userId ?? '', id);
  // The limit can arrive in two ways: as an error, when no PIN was sent, or as a flag in a
  // successful answer, when this PIN was still sent. Both block further resending, but only the
  // error ends in the error toast.
  const isRefused = result.error?.raw.message === 'limit_reached';
  if (!result.data && !isRefused) return showFailureAlert(quest, result);

  if (isRefused || result.data?.limit_reached) {
    store.dispatch(SubmissionActions.setBlockPinResend(true, id));
  }
  // The block is stored before closing, so the entry screen already finds it when it is shown
  // again.
  close();
  if (isRefused) return showPinToast('error', ...EXCESSIVE_RESENDING);
  // Stores when the next resend is allowed, not when this one happened: a PIN sent at 10:00:00
  // stores 10:01:00. The countdown relies on this.
  store.dispatch(SubmissionActions.setTimestampLastPinResend(Date.now() + RESEND_WAIT_MS, id));
  showPinToast('success', 'pin_sent', 'enter_the_new_PIN_sent_to_the_customer');
}

export function ResendPinScreen({ navigation, route }: ScreenProps<'FormResendPinScreen'>) {
  const { isBusy, runExclusive } = useExclusive();
  // The answer may come after the user has left. Going back then would close whichever screen is
  // in front instead of this one.
  const close = () => {
    if (navigation.isFocused()) navigation.goBack();
  };
  const button = (
    <QoButton
      size="medium"
      containerStyle={deliveryStyles.fullWidth}
      label={strings.resend_pin}
      onPress={() => void runExclusive(() => handleResendCode(route.params.quest, close))}
      testID={testids.resendPinScreen.resendPinButton}
    />
  );
  return (
    <PinPage buttons={button} isLoading={isBusy}>
      <Image source={image.img.PinResend} aria-hidden resizeMode="contain" style={styles.picture} />
      <Text role="heading" style={deliveryStyles.h3}>
        {strings.problems_with_the_PIN}
      </Text>
      <Text style={deliveryStyles.body1}>
        {strings.generate_a_new_PIN_to_send_to_the_customer_to_continue_with_your_order}
      </Text>
      <Instruction
        icon={image.icon.CheckBlue}
        text={strings.you_can_generate_up_to_2_new_PIN_submissions_to_the_customer}
      />
      <Instruction
        icon={image.icon.CheckBlue}
        text={strings.wait_one_minute_while_the_customer_receives_the_PIN}
      />
    </PinPage>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: 140, height: 140, marginBottom: 16 },
});
