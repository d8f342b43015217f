/*
 * Draws one line of an offer, with a label on the left and its content on the right.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { QoText } from '@/components/QoText';
import { color } from '@/theme/color';

type Props = { label: string; value?: string; children?: ReactNode; testID?: string };

/**
 * `children` take precedence over `value`, which is the fallback for null or undefined children;
 * `false` or an empty string would leave the right side blank. The test ID sits on the label, not
 * on the value.
 */
export function OfferRow({ label, value, children, testID }: Props) {
  return (
    <View style={styles.row}>
      <QoText type="body2" style={styles.label} testID={testID}>
        {`${label}:`}
      </QoText>
      {children ?? (
        <QoText type="subtitle1" color={color.neutral.x700}>
          {value}
        </QoText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 32,
    gap: 16,
  },
  label: { flexShrink: 0 },
});
