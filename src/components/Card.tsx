import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color } from '@/theme/color';

export function Card(props: { children?: ReactNode; containerStyle?: StyleProp<ViewStyle> }) {
  return <View style={[styles.card, props.containerStyle]}>{props.children}</View>;
}

/** A card row. A given style replaces the default instead of merging with it. */
export function CardSection(props: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  return <View style={props.style ?? styles.section}>{props.children}</View>;
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    padding: 16,
    borderRadius: 10,
    backgroundColor: color.neutral.x100,
    elevation: 3,
    zIndex: 3,
    shadowColor: color.neutral.x700,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.15,
    shadowRadius: 3,
  },
  section: {
    flexDirection: 'row',
    justifyContent: 'flex-start',
    padding: 5,
    backgroundColor: color.neutral.x100,
  },
});
