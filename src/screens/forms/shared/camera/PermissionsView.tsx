/*
 * Fills its parent with a centred message and a button that asks for the missing permissions.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';

/**
 * The caller decides what to request: `Camera` asks for all that it needs, `ScannerView` for the
 * camera alone. The text is white, so the parent must supply a dark background.
 */
export function PermissionsView({ onPressAllow }: { onPressAllow: () => void }) {
  return (
    <View style={styles.view}>
      <Text color="white" size="medium" fontFamily="bold" textAlign="center">
        {strings.permissionsMessage}
      </Text>
      <Button
        text={strings.givePermissions}
        backgroundColor={color.brand.primary}
        onPress={onPressAllow}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, justifyContent: 'center', gap: 16, paddingHorizontal: dims.horizontalSpace },
});
