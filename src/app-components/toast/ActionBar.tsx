import { NavigationContext } from '@react-navigation/native';
import { type ComponentPropsWithRef, use, useEffect, useState } from 'react';
import { View } from 'react-native';
import { usePaddedStyle } from '@/platform/display/bottomInset';
import { actionBarState } from './Toast';

type Props = Omit<ComponentPropsWithRef<typeof View>, 'onLayout'>;

/**
 * A view pinned to a screen's bottom edge. Keeps its content above the system's navigation bar and,
 * while the screen is focused, toasts above itself.
 */
export function ActionBar({ style, ...props }: Props) {
  const navigation = use(NavigationContext);
  const [height, setHeight] = useState(0);

  useEffect(() => {
    const bar = { height };
    const claim = () => actionBarState.set({ bar });
    const release = () => {
      // The next screen's bar may have taken over already.
      if (actionBarState.get().bar === bar) actionBarState.set({ bar: null });
    };
    if (navigation?.isFocused() ?? true) claim();
    const stopFocus = navigation?.addListener('focus', claim);
    const stopBlur = navigation?.addListener('blur', release);
    return () => {
      stopFocus?.();
      stopBlur?.();
      release();
    };
  }, [height, navigation]);

  return (
    <View
      {...props}
      style={usePaddedStyle(style)}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    />
  );
}
