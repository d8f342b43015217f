/*
 * Spreads the metrics over full-width pages and explains them in a bottom sheet. The scroll
 * position is the source of `currentPage`, which selects the highlighted dot and is also the
 * starting point for a mouse drag. The whole card is one button, so its press handler has to tell
 * a drag from a real press. The sheet lists all of the metrics, not just those on the visible
 * page.
 */
import { useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { BottomSheet } from '@/app-components/sheet/BottomSheet';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { analyticsTrack } from '@/services/analytics';
import { color, shade } from '@/theme/color';
import { testids } from '@/theme/testids';
import { type MetricItem, pagesOf } from './metricRules';

const ids = testids.profileScreen;

/**
 * The distance from which a press counts as a drag. At exactly 40 the page turns; at 39 the sheet
 * opens.
 */
const MIN_DRAG_POINTS = 40;

/** Swipeable cards of three metrics. A press explains them all. */
export function MetricsCarousel({ data }: { data: MetricItem[] }) {
  // The window's width is both the width of a page and the unit of the scroll offset. The two must
  // stay equal, or the page number and the target of `scrollTo` would drift from what is visible.
  const { width, height } = useWindowDimensions();
  const [currentPage, setCurrentPage] = useState(0);
  const [isSheetOpen, setSheetOpen] = useState(false);
  const pages = pagesOf(data);
  const pager = useRef<ScrollView>(null);
  // A ref, because the start of a press changes nothing on screen and needs no render.
  const pressedAtX = useRef(0);

  const onPressCard = ({ nativeEvent }: GestureResponderEvent) => {
    // A finger's swipe scrolls and cancels the press. A mouse drag does neither, and ends here.
    const dragged = pressedAtX.current - nativeEvent.pageX;
    if (Math.abs(dragged) >= MIN_DRAG_POINTS) {
      // A drag to the left gives a positive distance and turns forward. Pressed at 300 and
      // released at 200 on page 0, it is 100, so with a width of 390 the pager scrolls to 390. The
      // sign alone counts, so a longer drag still turns one page.
      pager.current?.scrollTo({ x: (currentPage + Math.sign(dragged)) * width });
      return;
    }
    // Reached by real presses alone, so drags are not tracked as a selection.
    setSheetOpen(true);
    analyticsTrack('SELECT_METRICS', { source: 'PROFILE_SCREEN' });
  };

  // Rounding the offset moves the highlighted dot halfway through a swipe: at a width of 390, an
  // offset of 190 is still page 0 and 200 is page 1. Each metric takes a quarter of the width, so
  // three fill three quarters and `space-evenly` shares out what is left of the card. The labels
  // serve as keys and as stems of the text names, so a new metric needs both a `_title` and a
  // `_description` text.
  return (
    <View style={styles.carousel} testID={ids.metricsList}>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          setCurrentPage(Math.round(nativeEvent.contentOffset.x / width))
        }
      >
        {pages.map((items, page) => (
          <View key={page} style={[styles.page, { width }]} testID={ids.metricsCard}>
            <Pressable
              role="button"
              onPressIn={({ nativeEvent }) => (pressedAtX.current = nativeEvent.pageX)}
              onPress={onPressCard}
              style={styles.card}
            >
              {items.map(({ label, value }) => (
                <View key={label} style={{ width: width / 4 }} testID={ids.metric}>
                  <QoText type="heading4" color={color.neutral.x700} isCentred>
                    {value}%
                  </QoText>
                  <QoText type="caption" numberOfLines={2} isCentred style={styles.metricTitle}>
                    {strings[`${label}_title`]}
                  </QoText>
                </View>
              ))}
            </Pressable>
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {pages.length > 1
          ? pages.map((_items, page) => (
              <View key={page} style={[styles.dot, page === currentPage && styles.currentDot]} />
            ))
          : null}
      </View>
      <BottomSheet
        visible={isSheetOpen}
        size="medium"
        closeSheet={() => setSheetOpen(false)}
        testID={ids.metricsDetailSheet}
      >
        <ScrollView
          showsVerticalScrollIndicator={false}
          style={{ maxHeight: height * 0.8 }}
          contentContainerStyle={styles.details}
        >
          <QoText role="heading" type="heading5" color={color.neutral.x700}>
            {strings.meaningOfYourMetrics}
          </QoText>
          {data.map(({ label }) => (
            <View key={label} testID={ids.metricDetail}>
              <QoText type="subtitle1" color={color.neutral.x700}>
                {strings[`${label}_title`]}
              </QoText>
              <QoText type="body2">{strings[`${label}_description`]}</QoText>
            </View>
          ))}
        </ScrollView>
      </BottomSheet>
    </View>
  );
}

/**
 * The carousel is pinned to the bottom of the header, so its height decides how far it reaches up
 * into the band. A page takes 2 + 100 + 8 points and the dots 8, which makes 118. The dots' row
 * keeps its height even when a single page leaves it empty, so the card does not shift.
 */
const styles = StyleSheet.create({
  carousel: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  // The vertical padding leaves room for the shadow.
  page: { paddingHorizontal: 12, paddingTop: 2, paddingBottom: 8 },
  card: {
    height: 100,
    userSelect: 'none',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderRadius: 8,
    backgroundColor: color.neutral.x100,
    boxShadow: `0 2px 6px ${shade('26')}`,
  },
  metricTitle: { minHeight: 32 },
  dots: { height: 8, flexDirection: 'row', justifyContent: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: color.neutral.x300 },
  currentDot: { backgroundColor: color.neutral.x400 },
  details: { gap: 16, paddingBottom: 16 },
});
