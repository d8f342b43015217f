/*
 * Draws one row of a list from left to right: a logo or glyph, a column of texts, then a label
 * with a trailing icon. `QoListItem` lays out the row and passes all its props on to `Leading` and
 * `Trailing`, which pick out their own and supply the defaults. The row keeps no state. Whether an
 * image is remote, as told by `isRemote`, decides how it is scaled or tinted.
 */
import {
  ActivityIndicator,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from 'react-native';
import { typeface } from '@/theme/font';
import { type Glyph } from '@/theme/glyphs';
import { tokens } from '@/theme/tokens';
import { Icon } from '../Icon';
import { isRemote } from '../imageSource';
import { componentTheme } from '../theme';

const { color, font, space } = tokens.qo;

/**
 * `Leading` and `Trailing` take this same type, so a prop added here reaches both without further
 * wiring.
 */
type Props = {
  title?: string;
  subtitle?: string;
  description?: string;
  overline?: string;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  logo?: ImageSourcePropType;
  /**
   * Applied after the built-in size, so it can override it. It has no effect on a `logoName`
   * glyph.
   */
  logoStyle?: StyleProp<ImageStyle>;
  /** An icon shown instead of the logo. */
  logoName?: Glyph;
  /**
   * Colours the `logoName` glyph; a `logo` image keeps its own colours.
   */
  logoColor?: string;
  /** Defaults to a chevron; null hides it or makes room for `iconName`. */
  icon?: ImageSourcePropType | null;
  /**
   * Applies to the `icon` image, not to the `iconName` glyph.
   */
  iconStyle?: StyleProp<ImageStyle>;
  iconName?: Glyph;
  iconColor?: string;
  /**
   * Also gives the row its button role; without a handler the row is announced as plain content.
   */
  onPress?: () => void;
  disabled?: boolean;
  /**
   * Adds a spinner over the bottom right corner without moving the content. It does not block
   * presses; that takes `disabled`.
   */
  loading?: boolean;
  testID?: string;
};

/** A list row: an image, up to four lines of text and a trailing label. */
export function QoListItem(props: Props) {
  // The texts are tested for truthiness, so an empty string is left out just like a missing one
  // and leaves no blank line.
  const { title, subtitle, description, overline, label, loading } = props;
  return (
    <Pressable
      role={props.onPress ? 'button' : undefined}
      disabled={props.disabled}
      onPress={props.onPress}
      style={styles.row}
      testID={props.testID}
    >
      <Leading {...props} />
      <View style={styles.texts}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
        {description ? <Text style={styles.description}>{description}</Text> : null}
        {overline ? <Text style={styles.overline}>{overline}</Text> : null}
      </View>
      <View style={styles.trailing}>
        {label ? <Text style={[styles.label, props.labelStyle]}>{label}</Text> : null}
        <Trailing {...props} />
      </View>
      {loading ? (
        <ActivityIndicator
          aria-hidden
          size="small"
          color={color.neutral.x500}
          style={styles.spinner}
        />
      ) : null}
    </Pressable>
  );
}

function Leading({ logo, logoStyle, logoName, logoColor = color.neutral.x600 }: Props) {
  // Without an image the box is dropped too, so the texts start at the row's left padding.
  if (!logo && !logoName) return null;
  return (
    <View style={styles.logoBox}>
      {logoName ? (
        <Icon name={logoName} size={24} color={logoColor} />
      ) : logo ? (
        <Image
          source={logo}
          resizeMode={isRemote(logo) ? 'cover' : 'contain'}
          style={[isRemote(logo) ? styles.remoteLogo : styles.localLogo, logoStyle]}
        />
      ) : null}
    </View>
  );
}

/**
 * The chevron default replaces `undefined` but not `null`, which is why the two mean different
 * things here.
 */
function Trailing({
  icon = componentTheme.image.icon.ChevronRight,
  iconStyle,
  iconName,
  iconColor = color.neutral.x600,
}: Props) {
  // The glyph is drawn only when `icon` is null. With any other `icon`, the default chevron
  // included, a row that has `iconName` shows neither.
  if (iconName) {
    return icon === null ? (
      <Icon name={iconName} size={16} color={iconColor} style={styles.glyph} />
    ) : null;
  }
  if (icon === null) return null;
  // A remote picture keeps its own colours, while a bundled icon is painted in a single grey.
  const remote = isRemote(icon);
  return (
    <Image
      source={icon}
      resizeMode="contain"
      tintColor={remote ? undefined : color.neutral.x400}
      style={[styles.icon, iconStyle]}
    />
  );
}

/**
 * Spread after the typeface in each text style, so its margin and colour win over the same keys
 * there. The bold weight comes later still for the same reason.
 */
const line: TextStyle = { marginVertical: 4, color: color.neutral.x600 };

/**
 * In the 32 by 32 box a remote logo fills the whole square, cropped by `cover`, while a local one
 * is fitted whole into 60% of the height, about 19.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'flex-start',
    marginBottom: 2,
    paddingHorizontal: space.x4,
    paddingVertical: space.x3,
    backgroundColor: color.neutral.x100,
  },
  logoBox: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 6,
    marginRight: 12,
  },
  remoteLogo: { width: '100%', height: '100%' },
  localLogo: { width: '100%', height: '60%' },
  texts: { flex: 1, marginRight: 16 },
  title: { ...typeface(font.subtitle1), ...line, fontWeight: font.weight.bold },
  subtitle: { ...typeface(font.body1), ...line },
  description: { ...typeface(font.caption), ...line },
  overline: { ...typeface(font.overline), ...line, fontWeight: font.weight.bold },
  trailing: { flexDirection: 'row', alignItems: 'center', height: 16, marginTop: 4 },
  label: {
    fontFamily: font.body2.family,
    fontSize: font.body2.size,
    fontWeight: font.weight.bold,
    color: color.neutral.x600,
    textAlign: 'right',
  },
  icon: { width: 12, height: 12, marginLeft: 4 },
  glyph: { marginLeft: 4 },
  spinner: { position: 'absolute', right: 16, bottom: 16 },
});
