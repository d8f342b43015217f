/*
 * A bottom sheet with three ways in which the customer may have asked for the extra product. The
 * choice is held here until the worker presses the button, and only then goes to `onContinue`. The
 * parent decides through `show` whether the sheet is open, so both callbacks rely on it to close
 * the sheet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { QoButton } from '@/app-components/QoButton';
import { BackButton } from '@/components/header/BackButton';
import { RadioList } from '@/components/inputs/RadioList';
import { ModalBottomV2 } from '@/components/modals/ModalBottomV2';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { tokens } from '@/theme/tokens';
import { type UpsellingChannel } from './productRules';

const { space } = tokens.qo;

type Props = {
  show: boolean;
  /**
   * Called only with a channel that was chosen, never with undefined.
   */
  onContinue: (channel: UpsellingChannel) => void;
  onCancel: () => void;
};

/** Asks how the customer requested a product that is not in the order. */
export function ModalValidationOptions({ show, onContinue, onCancel }: Props) {
  // Undefined until the first choice, which keeps the button disabled. The state belongs to this
  // component and not to the sheet's content, so while the component stays mounted, an earlier
  // choice is still selected when the sheet opens again.
  const [channel, setChannel] = useState<UpsellingChannel>();
  const { bottom } = useSafeAreaInsets();
  // `onCancel` serves both the sheet's own closing and the close button. The check of `channel` in
  // the button's handler also narrows its type, as `onContinue` does not accept undefined.
  return (
    <ModalBottomV2 show={show} onClose={onCancel}>
      <View style={[styles.sheet, { paddingBottom: space.x6 + bottom }]}>
        <BackButton isModal goBack={onCancel} color={color.neutral.x500} style={styles.close} />
        <QoText type="heading5" color={color.neutral.x700} role="heading">
          {strings.how_did_the_customer_request_the_additional_product}
        </QoText>
        <RadioList<UpsellingChannel>
          isDark
          items={[
            { value: 'CHAT', caption: strings.op_chat },
            { value: 'CALL', caption: strings.op_call },
            { value: 'NOT_VALIDATED', caption: strings.op_do_not_validate },
          ]}
          selectedItem={channel}
          getChoice={setChannel}
          itemContainerStyle={styles.option}
        />
        <QoButton
          size="medium"
          label={strings.continue}
          // The sheet stays on screen during its exit animation.
          disabled={!channel || !show}
          onPress={() => channel && onContinue(channel)}
          containerStyle={styles.button}
        />
      </View>
    </ModalBottomV2>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: space.x3, paddingHorizontal: space.x6 },
  close: { alignSelf: 'flex-end', marginRight: -space.x3 },
  option: { paddingVertical: space.x2 },
  button: { width: '100%', marginTop: space.x4 },
});
