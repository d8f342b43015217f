/*
 * Renders the theme for viewing: a row of swatches per colour ramp, a row of dots, a line of text
 * per listed type style and a row of icons. Ramps, dots and icons come from iterating the theme's
 * own objects, so an entry added there appears without a change here. The type styles follow the
 * hand-kept list below instead.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { color, font, icons, tokens, typeface } from '@/theme';
import { Sample } from './Sample';

const { space } = tokens.qo;

/**
 * `as const` keeps the names literal, so `font[name]` is type-checked. A style that is not listed
 * here is not shown.
 */
const typeStyles = [
  'hero',
  'heading1',
  'heading2',
  'heading3',
  'heading4',
  'heading5',
  'heading6',
  'body1',
  'body2',
  'body3',
  'subtitle1',
  'subtitle2',
  'caption',
  'overline',
  'link',
] as const;

export function ThemeSamples() {
  // Ramp steps whose key ends in `Rgb` are dropped before swatches are made. A dot uses its colour
  // value as its key, so `color.Orders` must not repeat a value.
  return (
    <>
      {Object.entries(tokens.qo.color).map(([name, ramp]) => (
        <Sample key={name} name={name} row>
          {Object.entries(ramp)
            .filter(([step]) => !step.endsWith('Rgb'))
            .map(([step, value]) => (
              <View key={step} style={[styles.swatch, { backgroundColor: value }]} />
            ))}
        </Sample>
      ))}
      <Sample name="Orders" row>
        {color.Orders.map((value) => (
          <View key={value} style={[styles.dot, { backgroundColor: value }]} />
        ))}
      </Sample>
      {typeStyles.map((name) => (
        <Sample key={name} name={`${name} ${font[name].weight} ${font[name].size}`}>
          <Text numberOfLines={1} style={[typeface(font[name]), styles.ink]}>
            {name === 'hero' ? '1,234.50' : 'Ñandú 1,234.50'}
          </Text>
        </Sample>
      ))}
      <Sample name="icons" row>
        {Object.values(icons).map((name) => (
          <Icon key={name} name={name} color={color.neutral.x700} />
        ))}
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  swatch: {
    width: 40,
    height: 24,
    borderWidth: 1,
    borderColor: color.neutral.x300,
    borderRadius: space.x1,
  },
  dot: { width: 16, height: 16, borderRadius: 8 },
  ink: { color: color.neutral.x700 },
});
