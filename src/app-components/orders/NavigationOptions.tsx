/*
 * Asks which navigation app to open and whether to remember the answer, in a card over a dimmed
 * backdrop. Pressing a tile only records the choice in local state; one of the two text buttons
 * then reports it through `onPressHandler`. The component neither opens an app nor closes itself,
 * so both are left to the owner.
 */
import { useState } from 'react';
import {
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { translucent } from '@/theme/color';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { type ComponentAction } from '../actions';
import { QoButton } from '../QoButton';
import { componentTheme } from '../theme';

const { color, font } = tokens.qo;

type Props = {
  /** The payload is the chosen app's label. */
  onPressHandler?: (action: ComponentAction<'ALWAYS' | 'JUST_ONCE', string | null>) => void;
  /**
   * Comes after the backdrop's own style, so it can override the position or the colour.
   */
  containerStyle?: StyleProp<ViewStyle>;
};

/** A chooser between the two navigation apps. */
export function NavigationOptions({ onPressHandler, containerStyle }: Props) {
  const { image, string } = componentTheme;
  // Holds the chosen label, or null until a tile is pressed. Pressing the same tile again keeps it
  // chosen, so there is no way back to null while mounted.
  const [chosen, setChosen] = useState<string | null>(null);
  // The label is the React key, the mark of the chosen tile and the reported payload all at once,
  // so the two labels must differ.
  const apps = [
    { label: string.maps, icon: image.icon.GoogleMaps },
    { label: string.waze, icon: image.icon.Waze },
  ];
  // `as const` keeps each `type` as a literal; widened to `string`, it would no longer fit the
  // handler's action type. Choosing Waze and pressing the first button reports `{ type: 'ALWAYS',
  // payload: string.waze }`. The buttons work before a choice too, and then report a null payload.
  const buttons = [
    { type: 'ALWAYS', label: string.always },
    { type: 'JUST_ONCE', label: string.justOnce },
  ] as const;
  return (
    <View style={[styles.backdrop, containerStyle]}>
      <View style={styles.card}>
        <Text role="heading" style={styles.heading}>
          {string.completeAction}
        </Text>
        <View role="radiogroup" style={styles.row}>
          {apps.map(({ label, icon }) => (
            <Pressable
              key={label}
              role="radio"
              aria-checked={label === chosen}
              onPress={() => setChosen(label)}
              style={styles.tile}
            >
              <Image
                source={icon}
                resizeMode="contain"
                style={[styles.icon, label !== chosen && styles.dimmed]}
              />
              <Text style={styles.label}>{label}</Text>
            </Pressable>
          ))}
        </View>
        <View style={styles.row}>
          {buttons.map(({ type, label }) => (
            <QoButton
              key={type}
              type="text"
              label={label}
              labelStyle={styles.caps}
              onPress={() => onPressHandler?.({ type, payload: chosen })}
            />
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * The backdrop fills the parent it is rendered in, not necessarily the screen. `dimmed` applies to
 * each tile that is not chosen, so both icons are faded at first.
 */
const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    padding: rem(24),
    backgroundColor: translucent(color.neutral.x500, 'B3'),
  },
  card: {
    gap: rem(20),
    padding: rem(20),
    borderRadius: rem(10),
    backgroundColor: color.neutral.x100,
  },
  heading: { ...typeface(font.heading5), color: color.neutral.x700 },
  row: { flexDirection: 'row', justifyContent: 'space-around' },
  tile: { alignItems: 'center', gap: rem(4) },
  icon: { width: rem(56), height: rem(56) },
  dimmed: { opacity: 0.5 },
  label: { ...typeface(font.body2), color: color.neutral.x600 },
  caps: { textTransform: 'uppercase' },
});
