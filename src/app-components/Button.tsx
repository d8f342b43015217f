/*
 * Renders a pressable row that holds an optional image and text or, while loading, a spinner in
 * their place. Callers give the colours and sizes; the button adds the press feedback, the
 * accessibility state and a touch area widened according to the height in the caller's style.
 * Loading also disables the button, so a second press cannot start the same work again.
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
  type ViewStyle,
} from 'react-native';
import { rem } from '@/theme/rem';
import { hitSlopFor } from './hitSlop';

type ButtonProps = {
  text?: string;
  /** For screen readers, where there is no `text`. */
  label?: string;
  textStyle?: StyleProp<TextStyle>;
  image?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  onFocus?: () => void;
  disabled?: boolean;
  isLoading?: boolean;
  indicatorColor?: string;
  testID?: string;
};

/** An unstyled pressable row; the caller styles it. */
export function Button({
  text,
  label,
  textStyle,
  image,
  imageStyle,
  containerStyle,
  onPress,
  onFocus,
  disabled = false,
  isLoading = false,
  indicatorColor = 'black',
  testID,
}: ButtonProps) {
  // The style may be a nested array or missing, so it is flattened before the height is read;
  // flattening nothing gives undefined, hence the fallback.
  const { height } = StyleSheet.flatten(containerStyle) ?? {};
  // Only a numeric height can be turned into a slop. With a height such as '50%', or none, the
  // touch area is just the row itself.
  const slop = typeof height === 'number' ? hitSlopFor(height) : 0;
  // While loading, the text is not rendered, so it serves as the accessible name unless `label` is
  // given.
  return (
    <Pressable
      role="button"
      aria-label={label ?? (isLoading ? text : undefined)}
      aria-busy={isLoading}
      disabled={disabled || isLoading}
      onPress={onPress}
      onFocus={onFocus}
      hitSlop={{ top: slop, bottom: slop }}
      testID={testID}
      style={({ pressed }) => [styles.row, containerStyle, pressed && styles.pressed]}
    >
      {isLoading ? (
        <ActivityIndicator aria-hidden size="large" color={indicatorColor} />
      ) : (
        <>
          {image ? (
            <Image source={image} resizeMode="contain" style={[styles.image, imageStyle]} />
          ) : null}
          {text ? (
            <Text numberOfLines={2} ellipsizeMode="tail" style={textStyle}>
              {text}
            </Text>
          ) : null}
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  image: { left: rem(4) },
});
