/*
 * Shows the task tabs in a swipeable view under a scrollable bar, with a count badge on the tabs
 * that have cards. The selected index belongs to the parent: it arrives as a prop, and changes go
 * back through onIndexChange. The tab view gets light routes instead of the tabs themselves, and a
 * scene finds its full tab again by key, so keys must be unique.
 */
import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TabBar, TabView } from 'react-native-tab-view';
import { clipped } from '@/platform/display/clipped';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { face, font } from '@/theme/font';
import { type TaskTab } from './useCards';

type Props = {
  tabs: readonly TaskTab[];
  index: number;
  onIndexChange: (index: number) => void;
  renderTab: (tab: TaskTab) => React.ReactNode;
};

type Route = { key: string; title: string; testID: string; count: number };

/** Tabs are rendered lazily, on first view. */
export function TaskTabs({ tabs, index, onIndexChange, renderTab }: Props) {
  // Rebuilt when the tabs array changes identity. The accessibility label includes the count: a
  // tab titled Open with 3 cards reads "Open 3", and an empty one just "Open".
  const routes = useMemo(
    () =>
      tabs.map(({ key, title, testID, cards }) => ({
        key,
        title,
        testID,
        count: cards.length,
        accessibilityLabel: cards.length > 0 ? `${title} ${cards.length}` : title,
      })),
    [tabs],
  );
  const renderScene = ({ route }: { route: Route }) => {
    // Looked up in the current tabs, so the scene gets the latest cards. A route whose tab is gone
    // draws nothing.
    const tab = tabs.find(({ key }) => key === route.key);
    return tab ? renderTab(tab) : null;
  };
  return (
    <TabView
      navigationState={{ index, routes }}
      onIndexChange={onIndexChange}
      renderScene={renderScene}
      renderTabBar={(props) => (
        <TabBar
          {...props}
          scrollEnabled
          activeColor={color.brand.primary}
          inactiveColor={color.neutral.x500}
          style={styles.bar}
          tabStyle={styles.tab}
          indicatorStyle={styles.indicator}
        />
      )}
      commonOptions={{ label: TabLabel }}
      initialLayout={{ width: dims.screenWidth }}
      style={clipped}
      lazy
    />
  );
}

/**
 * The tab bar passes its active or inactive colour, which tints both the title and the badge.
 */
function TabLabel({ route, color: tint }: { route: Route; color: string }) {
  return (
    <View style={styles.label}>
      <Text style={[styles.title, { color: tint }]}>{route.title}</Text>
      {route.count > 0 ? (
        <View style={[styles.badge, { backgroundColor: tint }]}>
          <Text style={styles.count}>{route.count}</Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: color.neutral.x100, elevation: 0, shadowOpacity: 0 },
  tab: { width: 'auto', minHeight: 48, paddingHorizontal: 14 },
  indicator: { height: 3, backgroundColor: color.brand.primary },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: face(font.subtitle1),
  badge: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { ...face(font.subtitle2), color: color.neutral.x100 },
});
