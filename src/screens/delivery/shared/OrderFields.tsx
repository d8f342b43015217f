/*
 * Supplies the building blocks for showing an order's details: a labelled field, links with an
 * icon, and a bar for buttons. `CallLink` is an `IconLink` with its icon and text filled in, so a
 * change to the layout or touch area of `IconLink` reaches it too. Nothing here holds state; what
 * a press does comes from the caller.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { type Glyph } from '@/theme/glyphs';
import { icons } from '@/theme/icons';
import { CONTENT_SPACING } from '@/theme/screenMetrics';
import { testids } from '@/theme/testids';
import { deliveryStyles } from './deliveryStyles';

/**
 * Empty, null and undefined texts are left out altogether, so a field can consist of a badge or
 * children alone.
 */
type FieldProps = {
  label?: string | null;
  value?: string | null;
  /** Rendered above the label. */
  badge?: ReactNode;
  /** Rendered to the right of the label and value. */
  aside?: ReactNode;
  testID?: string;
  children?: ReactNode;
};

/** One labelled block of an order's details, with a divider under it. */
export function OrderField({ label, value, badge, aside, testID, children }: FieldProps) {
  // The text column takes the free width, which keeps `aside` at the right edge even when both
  // texts are missing.
  return (
    <View style={styles.field}>
      {badge}
      <View style={styles.row}>
        <View style={styles.texts}>
          {label ? <Text style={deliveryStyles.subtitle2}>{label}</Text> : null}
          {value ? (
            <Text testID={testID} style={deliveryStyles.body1}>
              {value}
            </Text>
          ) : null}
        </View>
        {aside}
      </View>
      {children}
    </View>
  );
}

type LinkProps = { label: string; icon: Glyph; onPress: () => void; testID?: string };

export function IconLink({ label, icon, onPress, testID }: LinkProps) {
  // A chevron to the right points onward, so it goes after its label; other icons go before
  // theirs.
  const isTrailing = icon === icons.chevronRight;
  return (
    <Pressable
      role="button"
      hitSlop={8}
      onPress={onPress}
      testID={testID}
      style={[styles.link, isTrailing && styles.trailing]}
    >
      <Icon name={icon} size={20} color={color.brand.primary} />
      <Text style={deliveryStyles.textButton}>{label}</Text>
    </Pressable>
  );
}

export const CallLink = ({ onPress }: { onPress: () => void }) => (
  <IconLink
    label={strings.call}
    icon={icons.phone}
    onPress={onPress}
    testID={testids.delivery.buttonCall}
  />
);

/** Holds a screen's buttons, under its scrolling content. */
export const BottomBar = ({ children }: { children: ReactNode }) => (
  <ActionBar style={styles.bottomBar}>{children}</ActionBar>
);

/**
 * `trailing` moves the icon behind the label by reversing the row, with the children in the same
 * order. A link is at least 32 high, and the `hitSlop` of 8 above and below makes that 48 to the
 * touch.
 */
const styles = StyleSheet.create({
  field: { gap: 8, paddingVertical: 12, borderBottomWidth: 1, borderColor: color.neutral.x300 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 32 },
  trailing: { flexDirection: 'row-reverse' },
  bottomBar: {
    paddingTop: 12,
    paddingBottom: CONTENT_SPACING,
    paddingHorizontal: 16,
    backgroundColor: color.neutral.x100,
  },
});
