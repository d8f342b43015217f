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

/** The pull distance at which releasing triggers a refresh. */
const threshold = 64;

type Props = RefreshControlProps & { children?: ReactNode; style?: StyleProp<ViewStyle> };

/** react-native-web's ScrollView passes itself as the only child. */
export function RefreshControl(props: Props) {
  const { refreshing, enabled = true, tintColor, colors, style, children } = props;
  const [pull, setPull] = useState(0);
  const container = useRef<View>(null);
  const latest = useLatest(props);

  useEffect(() => {
    const node = container.current as unknown as HTMLElement | null;
    // There is no DOM in Jest.
    if (typeof node?.addEventListener !== 'function' || !enabled) return;
    return addPullListeners(node, setPull, () => {
      if (!latest.current.refreshing) latest.current.onRefresh?.();
    });
  }, [enabled, latest]);

  const offset = refreshing ? threshold : Math.min(pull, threshold * 1.5);
  return (
    <View ref={container} style={style}>
      {children}
      {offset > 0 && (
        <View style={[styles.indicator, { top: offset / 2 - 18, opacity: offset / threshold }]}>
          <ActivityIndicator
            aria-hidden
            color={tintColor ?? colors?.[0] ?? '#666'}
            animating={refreshing}
            hidesWhenStopped={false}
          />
        </View>
      )}
    </View>
  );
}

function addPullListeners(
  node: HTMLElement,
  onPull: (distance: number) => void,
  onRefresh: () => void,
) {
  let from: number | null = null;
  let distance = 0;

  const start = (y: number) => {
    from = (node.firstElementChild?.scrollTop ?? 0) <= 0 ? y : null;
    distance = 0;
  };
  const move = (y: number, event: Event) => {
    if (from === null) return;
    // Resistance: the indicator moves half as far as the finger.
    distance = Math.max(0, (y - from - 8) / 2);
    if (y < from) from = null;
    if (distance > 0) {
      // Suppress the browser's own pull-to-refresh and text selection.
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
  // Releasing a pull must not click the element under the mouse.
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
