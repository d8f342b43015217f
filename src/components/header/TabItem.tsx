/*
 * Draws a tab's icon in a colour that follows focus, with a count badge over its corner when there
 * is something to count.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { type Glyph } from '@/theme/glyphs';
import { rem } from '@/theme/rem';

type TabItemProps = {
  icon: Glyph;
  isFocused?: boolean;
  /**
   * Zero, null and undefined all hide the badge. Other numbers are printed as they are, with no
   * cap such as "99+".
   */
  notificationCount?: number | null;
};

/** A tab bar icon. */
export function TabItem({ icon, isFocused, notificationCount }: TabItemProps) {
  return (
    <View style={styles.box}>
      <Icon name={icon} size={25} color={isFocused ? color.neutral.x100 : color.neutral.x500} />
      {notificationCount ? (
        <View style={styles.badge}>
          <Text numberOfLines={1} style={styles.count}>
            {notificationCount}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The badge is positioned absolutely, so its appearance does not shift the icon. Its minimum width
 * equals its height, which makes a short count a circle and lets a longer one stretch it into a
 * pill.
 */
const styles = StyleSheet.create({
  box: {
    width: rem(24),
    height: rem(24),
    margin: rem(5),
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {
    position: 'absolute',
    top: -3,
    right: -6,
    minWidth: rem(14),
    height: rem(14),
    borderRadius: rem(7),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.negative.x700,
  },
  count: { ...typeface(font.caption), paddingHorizontal: rem(2), color: color.neutral.x100 },
});
