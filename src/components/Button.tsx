import {
  ActivityIndicator,
  type GestureResponderEvent,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { face, font } from '@/theme/font';
import { rem } from '@/theme/rem';
import { Text } from './Text';

const { brand, neutral } = color;

export type ButtonProps = {
  /** Rendered in upper case unless `noUppercase` is set. */
  text?: string;
  noUppercase?: boolean;
  onPress?: (event: GestureResponderEvent) => void;
  onLongPress?: (event: GestureResponderEvent) => void;
  delayLongPress?: number;
  activeOpacity?: number;
  disabled?: boolean;
  isLoading?: boolean;
  indicatorColor?: string;
  image?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  imageContainerStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  fontColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
};

/** Blue text on the brand's two blues is illegible in sunlight. */
function labelColorOn(fill: unknown) {
  return fill === brand.accent || fill === brand.primary ? neutral.x100 : brand.primary;
}

export function Button(props: ButtonProps) {
  const { text, disabled = false, backgroundColor, testID } = props;
  const box = StyleSheet.flatten([
    styles.box,
    props.containerStyle,
    backgroundColor ? { backgroundColor } : null,
  ]);
  const label = props.noUppercase ? text : text?.toUpperCase();

  if (props.isLoading) {
    return (
      <View role="button" aria-label={label} aria-busy aria-disabled style={box}>
        <ActivityIndicator
          aria-hidden
          size="small"
          color={props.indicatorColor ?? spinnerColorOn(box)}
        />
      </View>
    );
  }
  return (
    <TouchableOpacity
      role="button"
      aria-disabled={disabled}
      disabled={disabled}
      onPress={props.onPress}
      onLongPress={props.onLongPress}
      delayLongPress={props.delayLongPress || 500}
      activeOpacity={props.activeOpacity || 0.8}
      hitSlop={{ top: hitSlopFor(dims.buttonHeight), bottom: hitSlopFor(dims.buttonHeight) }}
      testID={testID}
      style={[styles.row, box]}
    >
      {props.image ? (
        <View style={props.imageContainerStyle}>
          <Image
            source={props.image}
            resizeMode="contain"
            style={[styles.image, props.imageStyle]}
          />
        </View>
      ) : null}
      {text ? (
        <View style={[styles.label, props.textContainerStyle]}>
          <Text
            fontFamily="bold"
            textStyle={[
              styles.text,
              { color: props.fontColor ?? labelColorOn(box.backgroundColor) },
              props.textStyle,
              disabled && styles.disabled,
            ]}
          >
            {label}
          </Text>
        </View>
      ) : null}
    </TouchableOpacity>
  );
}

const spinnerColorOn = (box: ViewStyle) =>
  labelColorOn(box.backgroundColor) === neutral.x100 ? neutral.x100 : neutral.x700;

const styles = StyleSheet.create({
  box: {
    width: '100%',
    height: dims.buttonHeight,
    marginVertical: rem(16),
    borderRadius: rem(5),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: brand.accent,
  },
  row: { flexDirection: 'row' },
  image: {
    position: 'absolute',
    left: rem(16),
    // The container has no height, so the image is offset by half its own to centre it.
    top: rem(-12.5),
    width: rem(25),
    height: rem(25),
  },
  label: {
    // On native, `flex: 1` collapses to zero width in a button sized to its text.
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { ...face(font.button), textAlign: 'center' },
  disabled: { color: neutral.x300 },
});
