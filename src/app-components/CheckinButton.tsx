/*
 * Shows a labelled switch whose position and text both follow `isEnable`. It keeps no state of its
 * own: a touch only calls `onValueChange`, and the parent must pass a new `isEnable` for the
 * change to last.
 */
import { StyleSheet, Switch, Text, View } from 'react-native';
import { face } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { componentTheme } from './theme';

const { color, font, space } = tokens.qo;

type Props = {
  /** The worker is checked in. */
  isEnable: boolean;
  /** Disables the switch while a check-in or check-out is in progress. */
  onValueChange: () => void;
};

/**
 * The handler is called without the switch's new value, so the parent has to work out the
 * direction from its own state.
 */
export function CheckinButton({ isEnable, onValueChange }: Props) {
  const { connect, connected } = componentTheme.string;
  // One string serves as the visible text and as the switch's accessible name, so the two cannot
  // differ.
  const label = isEnable ? connected : connect;
  return (
    <View style={styles.row}>
      <Text style={styles.label} testID={componentTheme.testids.orderHandler.connect}>
        {label}
      </Text>
      <Switch
        aria-label={label}
        // Phones ignore a switch's `aria-label`.
        accessibilityLabel={label}
        value={isEnable}
        onValueChange={() => onValueChange()}
        thumbColor={isEnable ? color.positive.x500 : color.neutral.x400}
        trackColor={{ false: color.neutral.x200, true: color.neutral.x200 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x2, paddingRight: space.x4 },
  label: { ...face(font.subtitle1), color: color.neutral.x100 },
});
