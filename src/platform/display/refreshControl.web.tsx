import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type RefreshControlProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useLatest } from '@/lib/useLatest';

/** How far a finger pulls until letting go refreshes. */
const threshold = 64;

type Props = RefreshControlProps & { children?: ReactNode; style?: StyleProp<ViewStyle> };

/** A scroll view hands itself over as the only child. */
export function RefreshControl(props: Props) {
  const { refreshing, enabled = true, tintColor, colors, style, children } = props;
  const [pull, setPull] = useState(0);
  const box = useRef<View>(null);
  const latest = useLatest(props);

  useEffect(() => {
    const node = box.current as unknown as HTMLElement | null;
    // Tests draw without a page.
    if (typeof node?.addEventListener !== 'function' || !enabled) return;
    return followPulls(node, setPull, () => {
      if (!latest.current.refreshing) latest.current.onRefresh?.();
    });
  }, [enabled, latest]);

  const shown = refreshing ? threshold : Math.min(pull, threshold * 1.5);
  return (
    <View ref={box} style={style}>
      {children}
      {shown > 0 && (
        <View style={[styles.indicator, { top: shown / 2 - 18, opacity: shown / threshold }]}>
          <ActivityIndicator
            color={tintColor ?? colors?.[0] ?? '#666'}
            animating={refreshing}
            hidesWhenStopped={false}
          />
        </View>
      )}
    </View>
  );
}

function followPulls(node: HTMLElement, onPull: (distance: number) => void, onRefresh: () => void) {
  let from: number | null = null;
  let distance = 0;

  const start = (y: number) => {
    from = (node.firstElementChild?.scrollTop ?? 0) <= 0 ? y : null;
    distance = 0;
  };
  const move = (y: number, event: Event) => {
    if (from === null) return;
    // The finger is always ahead of what it pulls.
    distance = Math.max(0, (y - from - 8) / 2);
    if (y < from) from = null;
    if (distance > 0) {
      // Neither the browser's own reload by pulling, nor the marking of texts by a mouse.
      if (event.cancelable) event.preventDefault();
      window.getSelection()?.removeAllRanges();
    }
    onPull(distance);
  };
  const end = () => {
    if (from !== null && distance >= threshold) onRefresh();
    from = null;
    onPull(0);
  };
  const listeners: [string, (event: never) => void][] = [
    ['touchstart', (event: TouchEvent) => start(event.touches[0]?.clientY ?? 0)],
    ['touchmove', (event: TouchEvent) => move(event.touches[0]?.clientY ?? 0, event)],
    ['touchend', end],
    ['touchcancel', end],
    ['mousedown', (event: MouseEvent) => start(event.clientY)],
    ['mousemove', (event: MouseEvent) => move(event.clientY, event)],
    ['mouseup', end],
    ['mouseleave', end],
  ];
  // Letting go of a pull is no press on what lies under the mouse.
  const swallowClick = (event: Event) => {
    if (distance > 0) event.stopPropagation();
    distance = 0;
  };
  for (const [name, listener] of listeners) {
    node.addEventListener(name, listener as EventListener, { passive: false });
  }
  node.addEventListener('click', swallowClick, true);
  return () => {
    for (const [name, listener] of listeners) {
      node.removeEventListener(name, listener as EventListener);
    }
    node.removeEventListener('click', swallowClick, true);
  };
}

const styles = StyleSheet.create({
  indicator: {
    position: 'absolute',
    alignSelf: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
    boxShadow: '0 1px 6px rgba(0,0,0,0.25)',
    pointerEvents: 'none',
  },
});
