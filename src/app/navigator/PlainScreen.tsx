import { useRoute } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { Button } from '@/components/Button';
import { strings } from '@/locales';
import { emitAppEvent } from '@/services/events';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { font, typeface } from '@/theme/font';

/** Placeholder for routes that have no screen yet. */
export function PlainScreen() {
  const { name } = useRoute();
  return <PlainView name={name}>{name === 'ProfileScreen' ? <LogoutButton /> : null}</PlainView>;
}

export function PlainView({ name, children }: { name: string; children?: ReactNode }) {
  return (
    <View style={styles.page}>
      <Icon name="timer" size={40} color={color.neutral.x400} />
      <Text style={styles.name}>{name}</Text>
      {children}
    </View>
  );
}

function LogoutButton() {
  const { clearData } = useSession();
  const [isLeaving, setLeaving] = useState(false);
  const onPressLogout = async () => {
    // Logout waits for the backend, which can be slow on a bad network.
    setLeaving(true);
    await clearData();
    emitAppEvent('logoutUser');
  };
  return (
    <Button
      text={strings.logout}
      noUppercase
      isLoading={isLeaving}
      onPress={() => void onPressLogout()}
    />
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: dims.horizontalSpace,
    backgroundColor: color.neutral.x200,
  },
  name: { ...typeface(font.heading5), textAlign: 'center', color: color.neutral.x600 },
});
