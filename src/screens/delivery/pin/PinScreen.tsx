/*
 * Draws the PIN entry screen and connects its parts, while usePinEntry holds the state and the
 * actions. PinInput sends digits to the hook and gets back the code and the error flag. In the
 * other direction, the hook uses the shared ref to blur or shake the input. The confirm and resend
 * controls sit in the pinned bar, and a four-step tour explains the controls.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Button } from '@/app-components/Button';
import { QoButton } from '@/app-components/QoButton';
import { TourStep } from '@/app-components/tour/TourStep';
import { useTour } from '@/app-components/tour/useTour';
import { strings } from '@/locales';
import { k } from '@/services/config';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { testids } from '@/theme/testids';
import { deliveryStyles } from '../shared/deliveryStyles';
import { PinInput, type PinInputHandle } from './PinInput';
import { PinPage } from './PinPage';
import { usePinEntry } from './usePinEntry';

const TOUR_DELAY_MS = 500;

/**
 * The literal type of the name lets it index strings with type checking: order 2 gives
 * "pin_instructions_2" as both the step's name and the key of its text.
 */
function tourStep(order: 1 | 2 | 3 | 4) {
  const name = `pin_instructions_${order}` as const;
  return { order, name, text: strings[name] };
}

/** Takes the PIN that the customer received, which unlocks the hand-over. */
export function PinScreen(props: ScreenProps<'FormPinScreen'>) {
  const input = useRef<PinInputHandle>(null);
  // The hook receives the ref before PinInput is mounted, so it may read input.current only in
  // later handlers.
  const pin = usePinEntry(props, input);
  const tour = useTour();
  // The void makes the effect return undefined, since React would take any other result for a
  // clean-up function.
  useEffect(() => void tour.startOnce(k.storageKeys.PIN_TOOLTIP, TOUR_DELAY_MS), [tour]);

  // The resend slot shows the countdown while seconds remain, otherwise the button. The countdown
  // starts at 0 and changes on its first tick, so when the screen opens during a wait, the button
  // appears for about a second, disabled by canResend.
  const buttons = (
    <>
      <TourStep {...tourStep(2)}>
        <QoButton
          size="medium"
          containerStyle={deliveryStyles.fullWidth}
          label={strings.confirm_pin}
          onPress={pin.handleVerificateCode}
          testID={testids.pinScreen.confirmPinButton}
        />
      </TourStep>
      <TourStep {...tourStep(3)} style={styles.resend}>
        {pin.secondsLeft > 0 ? (
          <Text style={[deliveryStyles.body2, styles.centeredText]}>
            {strings.in}{' '}
            <Text style={deliveryStyles.textButton}>{strings.sec(pin.secondsLeft)}</Text>{' '}
            {strings.you_will_be_able_to_resend_the_PIN}
          </Text>
        ) : (
          <QoButton
            type="secondary"
            size="medium"
            containerStyle={deliveryStyles.fullWidth}
            label={strings.resend_pin_to_customer}
            disabled={!pin.canResend}
            onPress={pin.onPressResend}
            testID={testids.pinScreen.resendPinButton}
          />
        )}
      </TourStep>
    </>
  );

  // Steps 1 and 4 of the tour are here and steps 2 and 3 in the bar: the tour's order is given by
  // number, not by position. Focusing the input calls pin.clear, so going back to the field starts
  // a fresh entry.
  return (
    <PinPage buttons={buttons} isLoading={pin.isBusy}>
      <Text style={[deliveryStyles.body1, styles.centeredText]}>
        {strings.enter_the_verification_PIN_sent_to_the_customers_cell_phone_to_continue}
      </Text>
      <TourStep {...tourStep(1)} style={styles.centered}>
        <PinInput
          ref={input}
          value={pin.code}
          hasError={pin.hasError}
          onChange={pin.setCode}
          onFocus={pin.clear}
        />
      </TourStep>
      <TourStep {...tourStep(4)} style={styles.centered}>
        <Button
          text={strings.problems_with_pin}
          onPress={pin.onPressProblems}
          textStyle={deliveryStyles.textButton}
          containerStyle={deliveryStyles.buttonNoBorder}
        />
      </TourStep>
    </PinPage>
  );
}

/**
 * The minimum height keeps the resend slot from shrinking below 48 when the countdown text
 * replaces the button.
 */
const styles = StyleSheet.create({
  centeredText: { textAlign: 'center' },
  centered: { alignSelf: 'center', marginTop: 16 },
  resend: { minHeight: 48, justifyContent: 'center' },
});
