/*
 * Lays out a warning as an icon beside the children it is given, and builds the card terminal
 * notice on top of that row. The order's payment info alone decides, through needsCardTerminal,
 * whether the terminal notice appears.
 */
import { type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { deliveryStyles } from './deliveryStyles';
import { needsCardTerminal } from './orderRules';

export const WarningBox = ({ children }: { children: ReactNode }) => (
  <View style={deliveryStyles.reattemptWarningContainer}>
    <Icon name={icons.alertCircle} color={color.warning.x700} />
    <View style={styles.text}>{children}</View>
  </View>
);

/** Renders nothing unless the customer pays by card at the door. */
export function TerminalWarning({ order }: { order: Quest }) {
  if (!needsCardTerminal(order)) return null;
  return (
    <WarningBox>
      <Text style={deliveryStyles.body2}>
        {strings.verify_that_the_terminal_has_at_least_50_battery}
      </Text>
    </WarningBox>
  );
}

/**
 * Gives the text the width left beside the icon, so a long message wraps inside the row.
 */
const styles = StyleSheet.create({ text: { flex: 1 } });
