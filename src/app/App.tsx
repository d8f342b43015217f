import { StyleSheet, Text, View } from 'react-native';
import { appVersion } from '@/platform/settings';
import { StoreProvider } from '@/store';

export function App() {
  return (
    <StoreProvider>
      <View style={styles.page}>
        <Text>Quorvi {appVersion}</Text>
      </View>
    </StoreProvider>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
