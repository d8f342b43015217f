import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { code128 } from './code128';

/** Quiet zone: the white margin that a scanner needs beside the bars. */
const QUIET_ZONE = 10;

type Props = {
  value: string;
  height: number;
  /** Width of the thinnest bar. The bars shrink if the container is too narrow. */
  barWidth: number;
  style?: StyleProp<ViewStyle>;
};

/** A CODE128 barcode. */
export function Barcode({ value, height, barWidth, style }: Props) {
  const widths = code128(value);
  if (!widths) return null;
  let x = QUIET_ZONE;
  let bars = '';
  widths.forEach((width, position) => {
    if (position % 2 === 0) bars += `M${x} 0h${width}v1h-${width}z`;
    x += width;
  });
  const total = x + QUIET_ZONE;
  return (
    <View
      role="img"
      aria-label={value}
      style={[styles.barcode, { width: total * barWidth, height }, style]}
    >
      <Svg width="100%" height="100%" viewBox={`0 0 ${total} 1`} preserveAspectRatio="none">
        <Path d={bars} fill="#000000" />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ barcode: { maxWidth: '100%', backgroundColor: '#ffffff' } });
