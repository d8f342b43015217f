/*
 * Shows a value as a barcode under a short instruction, with the same value as text below. It
 * holds no state and passes the value on unchanged, so the caller must supply one that the barcode
 * component can draw.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { Barcode } from '@/app-components/products/Barcode';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

/** The code that the cashier scans from the worker's screen. */
export function CheckoutBarcode({ value }: { value: string }) {
  // The text under the bars can be selected, so the code can still be read out or copied if
  // scanning does not work.
  return (
    <View style={styles.block}>
      <View style={styles.instruction}>
        <Icon name={icons.information} color={color.informative.x700} />
        <QoText type="body2" style={styles.text}>
          {strings.barcode_instruction1}{' '}
          <QoText type="subtitle1">{strings.barcode_instruction2}</QoText>{' '}
          {strings.barcode_instruction3}
        </QoText>
      </View>
      <Barcode value={value} height={75} barWidth={1.5} style={styles.barcode} />
      <QoText selectable color={color.neutral.x700} isCentred>
        {value}
      </QoText>
    </View>
  );
}

/**
 * In the instruction row, flex: 1 makes the text take the width left beside the icon and wrap
 * there. Without alignSelf, the barcode would follow the column's default and stretch.
 */
const styles = StyleSheet.create({
  block: { marginHorizontal: rem(24) },
  instruction: { flexDirection: 'row', gap: space.x2, marginBottom: space.x4 },
  text: { flex: 1 },
  barcode: { alignSelf: 'center' },
});
