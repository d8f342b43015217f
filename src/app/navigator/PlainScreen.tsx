/*
 * Shows an icon and a name in the middle of an otherwise empty page. The screen takes the name
 * from the current route and passes it to a view that knows nothing of navigation.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { font, typeface } from '@/theme/font';

/** Placeholder for routes that have no screen yet. */
export function PlainScreen() {
  // useRoute works only inside a navigator's screen; elsewhere, use PlainView with a name.
  const { name } = useRoute();
  return <PlainView name={name} />;
}

export function PlainView({ name }: { name: string }) {
  return (
    <View style={styles.page}>
      <Icon name="timer" size={40} color={color.neutral.x400} />
      <Text style={styles.name}>{name}</Text>
    </View>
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
