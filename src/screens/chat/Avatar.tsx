import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { color as palette } from '@/theme/color';
import { type Glyph } from '@/theme/glyphs';

const diameters = { small: 24, medium: 32, large: 48 };

export type AvatarStatus = 'positive' | 'negative' | 'warning';

type Props = {
  size?: keyof typeof diameters;
  color?: string;
  icon?: Glyph;
  /** Takes the place of the icon. */
  source?: ImageSourcePropType;
  status?: AvatarStatus;
};

export function Avatar({
  size = 'medium',
  color = palette.brand.primary,
  icon,
  source,
  status,
}: Props) {
  const diameter = diameters[size];
  const half = diameter / 2;
  return (
    <View
      aria-hidden
      style={[styles.circle, { width: diameter, height: diameter, backgroundColor: color }]}
    >
      {source ? (
        <Image
          source={source}
          resizeMode="cover"
          tintColor={palette.neutral.x100}
          style={{ width: half, height: half }}
        />
      ) : (
        icon && <Icon name={icon} size={half} color={palette.neutral.x100} />
      )}
      {status ? <View style={[styles.dot, { backgroundColor: palette[status].x700 }]} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
  dot: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: palette.neutral.x100,
  },
});
