import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, Text } from 'react-native';
import { KeyboardInset } from './keyboardInset';

const tell = (event: string, payload?: object) =>
  act(() => DeviceEventEmitter.emit(event, payload));

test('the app ends above the keyboard, also on phones with a row of buttons below it', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  render(
    <KeyboardInset>
      <Text>Search</Text>
    </KeyboardInset>,
  );
  const room = screen.root;
  fireEvent(room, 'layout', { nativeEvent: { layout: { height: 800 } } });
  expect(room).toHaveStyle({ paddingBottom: 0 });

  // 48 of the 308 covered points belong to the system's bar, which Android leaves out.
  tell('keyboardDidShow', { endCoordinates: { screenY: 492, height: 260 } });
  expect(room).toHaveStyle({ paddingBottom: 308 });

  tell('keyboardDidHide');
  expect(room).toHaveStyle({ paddingBottom: 0 });
});
