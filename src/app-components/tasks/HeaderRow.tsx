import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { HeaderStyles as styles } from './taskStyles';

export type HeaderFonts = {
  regularFont?: StyleProp<TextStyle>;
  boldFont?: StyleProp<TextStyle>;
  boldWeight?: StyleProp<TextStyle>;
};

type Props = {
  label: string;
  value?: string | number;
  testID?: string;
  regularFont?: StyleProp<TextStyle>;
};

/** A label and its value at the two ends of a line. */
export function HeaderRow({ label, value, testID, regularFont }: Props) {
  return (
    <View style={styles.timeContainer}>
      <Text style={[styles.orderText, regularFont]}>{label}</Text>
      <Text style={[styles.orderText, regularFont]} testID={testID}>
        {value}
      </Text>
    </View>
  );
}
