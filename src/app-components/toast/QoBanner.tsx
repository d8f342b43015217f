import {
  Image,
  type ImageSourcePropType,
  type LayoutChangeEvent,
  Pressable,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { face, typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { hitSlopFor } from '../hitSlop';
import { componentTheme } from '../theme';

const { color, font, space } = tokens.qo;

export type BannerProps = {
  testID?: string;
  illustration?: ImageSourcePropType;
  title?: string;
  description?: string;
  complementaryLine?: string;
  linkText?: string;
  onPress?: () => void;
  type?: 'light' | 'dark';
  /** The height varies by language and device, and the screen below has to leave room for it. */
  onLayout?: (event: LayoutChangeEvent) => void;
};

/** A banner with an illustration, a short text and a link. */
export function QoBanner(props: BannerProps) {
  const dark = props.type === 'dark';
  const textColor = { color: dark ? color.neutral.x100 : color.neutral.x700 };
  // The light banner's link colour is illegible on the dark one.
  const link = { color: dark ? color.informative.x300 : color.brand.primary };

  return (
    <View style={styles.box} testID={props.testID} onLayout={props.onLayout}>
      <View style={[styles.card, dark && styles.dark]}>
        <View style={[styles.picture, !props.illustration && styles.placeholder]}>
          <Image
            source={props.illustration ?? componentTheme.image.icon.Placeholder}
            resizeMode="contain"
            style={props.illustration ? styles.illustration : styles.placeholderIcon}
          />
        </View>
        <View style={styles.texts}>
          <Text style={[styles.title, textColor]}>{props.title}</Text>
          <Text style={[styles.line, textColor]}>{props.description}</Text>
          {props.complementaryLine ? (
            <Text numberOfLines={2} style={[styles.line, textColor]}>
              {props.complementaryLine}
            </Text>
          ) : null}
          {props.linkText ? (
            <Pressable
              role="link"
              hitSlop={hitSlopFor(font.link.lineHeight)}
              onPress={props.onPress}
            >
              <Text style={[styles.link, link]}>{props.linkText}</Text>
            </Pressable>
          ) : null}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', paddingHorizontal: space.x4 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    // Some languages need more lines.
    minHeight: 110,
    padding: space.x3,
    borderRadius: 4,
    backgroundColor: color.neutral.x100,
    overflow: 'hidden',
  },
  dark: { backgroundColor: color.neutral.x700 },
  picture: { width: 86, height: 86, alignItems: 'center', justifyContent: 'center' },
  placeholder: { backgroundColor: color.neutral.x400 },
  illustration: { width: 86, height: 86 },
  placeholderIcon: { width: 32, height: 32 },
  texts: { flex: 1, marginLeft: 12 },
  title: { ...face(font.heading4), marginBottom: 8 },
  line: { ...typeface(font.body2), marginBottom: 8 },
  link: { ...typeface(font.link), textDecorationLine: 'underline' },
});
