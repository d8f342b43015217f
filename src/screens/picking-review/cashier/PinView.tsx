/*
 * Asks for the cashier's PIN on an EntryPage. usePinValidation holds the text, the error and the
 * busy state and supplies the button's handler; this view renders what it returns and hands it
 * onValid as the way to report success.
 */
import { StyleSheet } from 'react-native';
import { TextField } from '@/app-components/form/TextField';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { orderFlowStyles } from '@/theme/orderFlowStyles';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { EntryPage } from './EntryPage';
import { usePinValidation } from './usePinValidation';

/**
 * Only an upper limit for the field: a shorter entry can still be submitted from here, and the
 * number pad does not rule out other characters, such as pasted ones.
 */
const PIN_LENGTH = 3;

type Props = { quest: Quest; navigation: ScreenNavigation; onValid: () => void };

export function PinView({ quest, navigation, onValid }: Props) {
  const { pin, hasError, isBusy, onChangePin, onFocus, onPressValidate } = usePinValidation(
    quest,
    navigation,
    onValid,
  );
  // One flag drives both signs of a wrong PIN, the message and the input's style, so they appear
  // and disappear together.
  const { errorInputStyle, defaultInputStyle } = orderFlowStyles;
  return (
    <EntryPage
      title={strings.validate_order}
      button={{
        label: strings.go_to_checkout,
        onPress: onPressValidate,
        testID: testids.orderHandler.buttonCheckout,
      }}
    >
      <QoText>{strings.ask_the_cashier_for_the_verification_pin}</QoText>
      <TextField
        question={strings.validate_order}
        error={hasError ? strings.incorrect_pin : undefined}
        value={pin}
        onChangeText={onChangePin}
        onFocus={onFocus}
        keyboardType="number-pad"
        maxLength={PIN_LENGTH}
        style={[hasError ? errorInputStyle : defaultInputStyle, styles.input]}
      />
      {isBusy ? <Loading /> : null}
    </EntryPage>
  );
}

const styles = StyleSheet.create({ input: { alignSelf: 'center', marginTop: tokens.qo.space.x3 } });
