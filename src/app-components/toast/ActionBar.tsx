import { NavigationContext } from '@react-navigation/native';
import { type ComponentPropsWithRef, use, useEffect, useState } from 'react';
import { View } from 'react-native';
import { actionBarState } from './Toast';

/** A view pinned to a screen's bottom edge. While the screen is focused, toasts stay above it. */
export function ActionBar(props: Omit<ComponentPropsWithRef<typeof View>, 'onLayout'>) {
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

  return <View {...props} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} />;
}
