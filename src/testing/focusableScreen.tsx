import { NavigationContext } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { type ComponentProps, type PropsWithChildren } from 'react';
import { createLiveState } from '@/lib/liveState';

type Navigation = ComponentProps<typeof NavigationContext.Provider>['value'];

/** A screen without a navigator, for components that ask only whether theirs is focused. */
export function focusableScreen(isFocused = true) {
  const focus = createLiveState({ isFocused });
  const navigation = {
    isFocused: () => focus.get().isFocused,
    addListener: (_event: string, listener: () => void) => focus.subscribe(listener),
  } as unknown as Navigation;
  return {
    Screen: ({ children }: PropsWithChildren) => (
      <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
    ),
    setFocused: (next: boolean) => act(() => focus.set({ isFocused: next })),
  };
}
