import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, Text } from 'react-native';
import { KeyboardInset } from './keyboardInset';

const emit = (event: string, payload?: object) =>
  act(() => DeviceEventEmitter.emit(event, payload));

test('pads by the keyboard height plus the Android navigation bar', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  render(
    <KeyboardInset>
      <Text>Search</Text>
    </KeyboardInset>,
  );
  const inset = screen.root;
  fireEvent(inset, 'layout', { nativeEvent: { layout: { height: 800 } } });
  expect(inset).toHaveStyle({ paddingBottom: 0 });

  // 48 of the 308 covered points are the navigation bar, which Android omits from the height.
  emit('keyboardDidShow', { endCoordinates: { screenY: 492, height: 260 } });
  expect(inset).toHaveStyle({ paddingBottom: 308 });

  emit('keyboardDidHide');
  expect(inset).toHaveStyle({ paddingBottom: 0 });
});
