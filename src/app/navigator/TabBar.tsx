/*
 * Draws the bottom tabs from the tab navigator's state and marks the focused one. It first decides
 * from the focused tab, its nested stack and the user type whether the bar is shown at all. A
 * press is announced as an event before the jump, so that screens can react to it or prevent it.
 */
import { type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { TabActions } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { TabItem } from '@/components/header/TabItem';
import { strings } from '@/locales';
import { type NavigationState } from '@/services/navigation/navigation';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { icons } from '@/theme/icons';
import { TAB_BAR_HEIGHT } from '@/theme/screenMetrics';
import { testids } from '@/theme/testids';
import { isTabBarVisible } from './tabRules';

/**
 * The keys are route names. Each route of the tab navigator needs an entry, because the lookup
 * below has no fallback.
 */
const tabs = {
  Tasks: { text: 'tabNameTasks', icon: icons.checkBold, testID: testids.taskScreen.taskIcon },
  Balance: {
    text: 'tabNameAccount',
    icon: icons.currencyUsd,
    testID: testids.balanceScreen.balanceIcon,
  },
  Notifications: {
    text: 'tabNameNotifications',
    icon: icons.bell,
    testID: testids.noticesScreen.noticesIcon,
  },
  Profile: {
    text: 'tabNameProfile',
    icon: icons.account,
    testID: testids.profileScreen.profileIcon,
  },
  Reservations: {
    text: 'tabNameReservations',
    icon: icons.calendar,
    testID: testids.reservationsScreen.reservationsIcon,
  },
} as const;

export function TabBar({ state, navigation, insets }: BottomTabBarProps) {
  const { userTypeId, numberOfReservedQuests } = useSession();
  const focused = state.routes[state.index];
  // Undefined until the nested navigator has put its state into the route, so isTabBarVisible has
  // to cope with a tab that has no stack yet.
  const stack = focused?.state as NavigationState | undefined;
  if (!focused || !isTabBarVisible(focused.name, stack, userTypeId)) return null;

  // Goes through the same steps as React Navigation's own bar, since a custom bar must emit
  // 'tabPress' itself.
  const onPressTab = (key: string, name: string) => {
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    // The event is emitted even for the focused tab, so its screen can respond to a repeated
    // press, but there is nowhere to jump.
    if (key === focused.key || event.defaultPrevented) return;
    // The target limits the action to this tab navigator, so no other navigator handles it.
    navigation.dispatch({ ...TabActions.jumpTo(name), target: state.key });
  };

  return (
    <View role="tablist" style={[styles.bar, { paddingBottom: insets.bottom }]}>
      {state.routes.map(({ key, name }) => {
        const tab = tabs[name as keyof typeof tabs];
        // Compared by key, which identifies the route instance, as in onPressTab.
        const isFocused = key === focused.key;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={isFocused}
            onPress={() => onPressTab(key, name)}
            testID={tab.testID}
            style={styles.tab}
          >
            {isFocused ? <View style={[styles.focused, { bottom: -insets.bottom }]} /> : null}
            <TabItem
              icon={tab.icon}
              isFocused={isFocused}
              notificationCount={name === 'Reservations' ? numberOfReservedQuests : 0}
            />
            <Text numberOfLines={1} style={[styles.label, isFocused && styles.focusedLabel]}>
              {strings[tab.text]}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The bar pads its bottom by the safe area inset, and the focused background reaches down by the
 * same amount. With an inset of 34, its bottom is at -34, so the colour extends to the bar's lower
 * edge instead of stopping under the label.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: color.neutral.x100,
    shadowColor: color.neutral.x700,
    shadowOffset: { width: 0, height: -2 },
    shadowOpacity: 0.12,
    shadowRadius: 6,
    elevation: 12,
  },
  tab: { flex: 1, height: TAB_BAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  focused: { ...StyleSheet.absoluteFill, backgroundColor: color.brand.primary },
  label: { ...typeface(font.caption), color: color.neutral.x500 },
  focusedLabel: { color: color.neutral.x100 },
});
