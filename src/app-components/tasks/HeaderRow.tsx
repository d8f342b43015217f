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

/** A row with a label on the left and its value on the right. */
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
