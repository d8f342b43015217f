import { StyleSheet, View } from 'react-native';
import { color } from '@/theme/color';
import { QoText } from '../QoText';

/** One line across the screen about how the worker stands at the store. */
export function InfoRibbon({ text, testID }: { text: string; testID?: string }) {
  return (
    <View style={styles.ribbon}>
      <QoText type="heading6" color={color.neutral.x500} style={styles.text} testID={testID}>
        {text}
      </QoText>
    </View>
  );
}

const styles = StyleSheet.create({
  ribbon: { paddingVertical: 10, backgroundColor: color.informative.x300 },
  text: { textAlign: 'center' },
});
