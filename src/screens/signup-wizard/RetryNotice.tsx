/*
 * Shows a centred message above a retry button and leaves the reloading to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { Text } from '@/components/Text';
import { strings } from '@/locales';

/** Stands in for content that did not load. */
export function RetryNotice({ message, onRetry }: { message: string; onRetry: () => void }) {
  // onRetry is called through a wrapper, so whatever the button hands to onPress does not reach
  // it.
  return (
    <View role="alert" style={styles.notice}>
      <Text size="medium" textAlign="center">
        {message}
      </Text>
      <QoButton label={strings.retry} onPress={() => onRetry()} containerStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexGrow: 1, justifyContent: 'center', gap: 16, padding: 24 },
  button: { alignSelf: 'stretch' },
});
