/*
 * Renders a message as bold, centred text on a coloured strip; the status role is on the strip,
 * while the test id is on the text.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color } from '@/theme/color';

/** A full-width status message. */
export function InfoRibbon({ text, testID }: { text: string; testID?: string }) {
  return (
    <View role="status" style={styles.ribbon}>
      <Text size="medium" fontFamily="bold" color="gray-3" textAlign="center" testID={testID}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ribbon: { paddingVertical: 10, paddingHorizontal: 16, backgroundColor: color.informative.x300 },
});
