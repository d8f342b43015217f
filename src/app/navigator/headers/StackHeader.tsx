/*
 * Draws a stack header as one row: a left slot, the title and a right slot. Each slot prefers the
 * render function given in the options; without one, the left slot falls back to a back button and
 * the title to plain text. The `box-none` views let touches on their empty areas reach what lies
 * beneath a transparent header.
 */
import { type NativeStackHeaderProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '@/components/header/BackButton';
import { headerHeight } from '@/components/header/headerStyles';
import { NavTitle } from '@/components/header/NavTitle';
import { color } from '@/theme/color';

/**
 * Stack header rendered from React Navigation's options. The native header looks different on each
 * platform, and never matches the headers that screens render themselves.
 */
export function StackHeader({ options, back, navigation }: NativeStackHeaderProps) {
  const { headerTitle, headerLeft, headerRight, headerStyle, headerTitleAlign } = options;
  const tintColor = options.headerTintColor ?? color.neutral.x100;
  // A string `headerTitle` wins over `title`. When `headerTitle` is a function, it receives this
  // text as `children`.
  const title = typeof headerTitle === 'string' ? headerTitle : (options.title ?? '');
  // Only an explicit `false` hides the button; an undefined `headerBackVisible` counts as visible,
  // provided there is a screen to go back to.
  const canGoBack = !!back && options.headerBackVisible !== false;
  // Used only when `headerStyle` sets no background, so a transparent header with a styled
  // background is still painted.
  const fill = options.headerTransparent ? 'transparent' : color.brand.primary;
  const isCentred = headerTitleAlign === 'center';
  return (
    <View
      pointerEvents="box-none"
      style={[
        styles.header,
        { backgroundColor: StyleSheet.flatten(headerStyle)?.backgroundColor ?? fill },
      ]}
    >
      <View pointerEvents="box-none" style={styles.row}>
        <View style={[styles.side, isCentred && styles.sameSide]}>
          {headerLeft?.({ canGoBack, tintColor }) ??
            (canGoBack ? <BackButton goBack={navigation.goBack} color={tintColor} /> : null)}
        </View>
        <View pointerEvents="box-none" style={[styles.title, isCentred && styles.centred]}>
          {typeof headerTitle === 'function' ? (
            headerTitle({ children: title, tintColor })
          ) : (
            <NavTitle text={title} titleStyle={[options.headerTitleStyle, { color: tintColor }]} />
          )}
        </View>
        <View style={[styles.side, styles.right, isCentred && styles.sameSide]}>
          {headerRight?.({ canGoBack, tintColor })}
        </View>
      </View>
    </View>
  );
}

/**
 * `sameSide` gives both sides at least 48 points, so a centred title stays in the middle with a
 * button on one side only, as long as neither side grows wider.
 */
const styles = StyleSheet.create({
  header: { width: '100%', height: headerHeight, justifyContent: 'flex-end' },
  row: { height: 44, flexDirection: 'row', alignItems: 'center' },
  side: { flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  sameSide: { minWidth: 48 },
  title: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
  centred: { justifyContent: 'center', paddingLeft: 0 },
});
