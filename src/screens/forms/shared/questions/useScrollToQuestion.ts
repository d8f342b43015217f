/*
 * Keeps the scroll position, the view's height and the questions' tops in refs, so that tracking
 * them causes no render. `scrollProps` belong on the ScrollView and `onLayout` on each question,
 * with tops measured from the start of the scrolled content, since they are compared with its
 * offset.
 */
import { useCallback, useRef } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';
import { rem } from '@/theme/rem';

/** Enough height to show a question's title and error. */
const MIN_VISIBLE_HEIGHT = rem(100);

/** Scrolls a question into view unless it is already visible. */
export function useScrollToQuestion() {
  const scroll = useRef<ScrollView>(null);
  const tops = useRef(new Map<number, number>());
  const view = useRef({ top: 0, height: 0 });

  const onLayout = useCallback((id: number, top: number) => void tops.current.set(id, top), []);
  const scrollToQuestion = useCallback((id: number) => {
    // A question that has not been laid out counts as being at the top.
    const top = tops.current.get(id) ?? 0;
    const { top: from, height } = view.current;
    // If the minimum were 100 and the view spanned 200 to 800, a top of 750 would still scroll,
    // since 850 passes the end.
    if (top >= from && top + MIN_VISIBLE_HEIGHT <= from + height) return;
    scroll.current?.scrollTo({ y: Math.max(top - rem(16), 0) });
  }, []);
  const scrollToEnd = useCallback(() => scroll.current?.scrollToEnd(), []);
  const scrollProps = {
    ref: scroll,
    scrollEventThrottle: 100,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      view.current.top = nativeEvent.contentOffset.y;
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      view.current.height = nativeEvent.layout.height;
    },
  };
  return { onLayout, scrollToQuestion, scrollToEnd, scrollProps };
}
