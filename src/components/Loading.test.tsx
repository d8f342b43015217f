import { NavigationContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { Keyboard } from 'react-native';
import { createLiveState } from '@/lib/liveState';
import { Loading } from './Loading';

test('a request behind another screen does not close the keyboard of that screen', () => {
  const focus = createLiveState({ isFocused: false });
  const navigation = {
    isFocused: () => focus.get().isFocused,
    addListener: (_event: string, listener: () => void) => focus.subscribe(listener),
  } as unknown as ComponentProps<typeof NavigationContext.Provider>['value'];
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss');
  render(
    <NavigationContext.Provider value={navigation}>
      <Loading />
    </NavigationContext.Provider>,
  );
  expect(closeKeyboard).not.toHaveBeenCalled();
  act(() => focus.set({ isFocused: true }));
  expect(closeKeyboard).toHaveBeenCalled();
});
