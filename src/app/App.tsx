import { StyleSheet, Text, View } from 'react-native';
import { appVersion } from '@/platform/settings';

export function App() {
  return (
    <View style={styles.page}>
      <Text>Quorvi {appVersion}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
