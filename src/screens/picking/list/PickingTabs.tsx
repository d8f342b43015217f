/*
 * Shows the picking tabs as a swipeable pager with its own tab bar, count badges and sliding
 * indicator. The parent owns the selected tab: presses and finished swipes both go through
 * `select`, which reports the new tab and waits for it to come back as a prop. The only state that
 * changes here is whether a swipe has begun, and it decides how many pages are rendered.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { QoText } from '@/components/QoText';
import { useNativeDriver } from '@/platform/display/motion';
import {
  DEFAULT_PICKING_TABS,
  getTabs,
  PICKING_TABS,
  type PickingTab,
  type TabDefinition,
} from '@/services/picking/pickingLists';
import { tokens } from '@/theme/tokens';

const { color, space } = tokens.qo;

/**
 * Length of one half of the pulse, so a full beat takes 1400 ms.
 */
const PULSE_MS = 700;

type Props = {
  tab: PickingTab;
  counts: Record<PickingTab, number>;
  onChangeTab: (tab: PickingTab) => void;
  /**
   * Drawn inside the tab bar, so it stays in place while the pages move sideways.
   */
  belowTabBar: ReactNode;
  renderTab: (tab: PickingTab) => ReactNode;
};

/** A pager that renders only its active tab, and the neighbours once a swipe may reveal them. */
export function PickingTabs({ tab, counts, onChangeTab, belowTabBar, renderTab }: Props) {
  const { width } = useWindowDimensions();
  // Built once, because `renderScene` looks a route up by identity: a copy would give -1 and a
  // wrong distance.
  const [routes] = useState(() => getTabs(DEFAULT_PICKING_TABS));
  // `tab` must be one of the default tabs, or the index is -1.
  const index = routes.findIndex(({ key }) => key === tab);
  const [isSwiping, setSwiping] = useState(false);
  const tabWidth = width / routes.length;

  // Clearing the flag together with the change unmounts the neighbours again, so just the new page
  // remains.
  const select = (next: PickingTab) => {
    setSwiping(false);
    onChangeTab(next);
  };

  // Before a swipe only distance 0 is rendered. Once one starts from index 0, page 1 is rendered
  // as well, but page 2 stays empty. The indicator follows the pager's animated position: with
  // tabs 120 wide, halfway between the first two it's shifted by 0.5 × 120 = 60.
  return (
    <TabView
      navigationState={{ index, routes }}
      initialLayout={{ width }}
      onIndexChange={(next) => select(routes[next]?.key ?? tab)}
      onSwipeStart={() => setSwiping(true)}
      renderScene={({ route }) => {
        const distance = Math.abs(routes.indexOf(route) - index);
        return distance <= (isSwiping ? 1 : 0) ? renderTab(route.key) : null;
      }}
      renderTabBar={({ position }) => (
        <>
          <View role="tablist" style={styles.bar}>
            {routes.map((route) => (
              <Tab
                key={route.key}
                route={route}
                count={counts[route.key]}
                isActive={route.key === tab}
                onPress={() => select(route.key)}
              />
            ))}
            <Animated.View
              style={[
                styles.indicator,
                {
                  width: tabWidth,
                  transform: [{ translateX: Animated.multiply(position, tabWidth) }],
                },
              ]}
            />
          </View>
          {belowTabBar}
        </>
      )}
    />
  );
}

type TabProps = { route: TabDefinition; count: number; isActive: boolean; onPress: () => void };

/**
 * A count of zero is plain text in brackets, so the badge mounts when the count rises above zero
 * and unmounts when it returns there.
 */
function Tab({ route: { key, title }, count, isActive, onPress }: TabProps) {
  return (
    <Pressable
      role="tab"
      aria-label={`${title} (${count})`}
      aria-selected={isActive}
      onPress={onPress}
      style={styles.tab}
    >
      <QoText
        type="subtitle1"
        numberOfLines={1}
        color={isActive ? color.brand.primary : color.neutral.x500}
        style={styles.title}
      >
        {title}
      </QoText>
      {count > 0 ? (
        <Badge count={count} isPulsing={key === PICKING_TABS.NOT_AVAILABLE} />
      ) : (
        <QoText type="body3" color={color.neutral.x500}>
          (0)
        </QoText>
      )}
    </Pressable>
  );
}

function Badge({ count, isPulsing }: { count: number; isPulsing: boolean }) {
  // Starts at the low end of the pulse. The value is created once, so a changed count doesn't
  // restart the animation.
  const [scale] = useState(() => new Animated.Value(isPulsing ? 0.8 : 1));
  useEffect(() => {
    if (!isPulsing) return;
    // An endless animation must not count as an interaction: lists wait for those to end.
    const scaleTo = (toValue: number) =>
      Animated.timing(scale, {
        toValue,
        duration: PULSE_MS,
        useNativeDriver,
        isInteraction: false,
      });
    // Ends on 0.8, where it began, so the loop repeats without a jump.
    const pulse = Animated.loop(Animated.sequence([scaleTo(1.1), scaleTo(0.8)]));
    pulse.start();
    return () => pulse.stop();
  }, [isPulsing, scale]);
  return (
    <Animated.View style={[styles.badge, isPulsing && styles.pending, { transform: [{ scale }] }]}>
      {/* The tab's text must match its label, "List (5)"; the badge stands for the brackets. */}
      <Text style={styles.bracket}>(</Text>
      <QoText type="subtitle2" color={color.neutral.x100}>
        {count}
      </QoText>
      <Text style={styles.bracket}>)</Text>
    </Animated.View>
  );
}

/**
 * The indicator sits 1 below the bar's edge to cover the border. The brackets are transparent and
 * positioned absolutely, so they add text without taking room. `pending` follows `badge` in the
 * style array, and so its background wins.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderBottomWidth: 1, borderColor: color.neutral.x300 },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.x1,
    height: 48,
  },
  title: { flexShrink: 1 },
  indicator: {
    position: 'absolute',
    bottom: -1,
    left: 0,
    height: 3,
    backgroundColor: color.brand.primary,
  },
  badge: {
    minWidth: space.x5,
    height: space.x5,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.x1,
    borderRadius: space.x5 / 2,
    backgroundColor: color.brand.primary,
  },
  bracket: { position: 'absolute', color: 'transparent' },
  pending: { backgroundColor: color.warning.x700 },
});
