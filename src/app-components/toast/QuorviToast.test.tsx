import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ModalComponent } from '../modal/ModalComponent';
import { ActionBar } from './ActionBar';
import { QuorviToast } from './QuorviToast';
import { Toast } from './Toast';

const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, right: 0, bottom: 24, left: 0 },
};

const app = (hasDialog: boolean, hasBar = false) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <View testID="app">
      <QuorviToast />
    </View>
    {hasBar ? <ActionBar testID="bar" /> : null}
    {hasDialog ? <ModalComponent headerText="Sure?" /> : null}
  </SafeAreaProvider>
);

const isInApp = (text: string) => within(screen.getByTestId('app')).queryByText(text) !== null;

beforeEach(() => jest.useFakeTimers());
afterEach(() => act(Toast.hide));

test('an auto-hiding toast shows above a dialog, outlives it, and calls onShow once', async () => {
  const onShow = jest.fn();
  render(app(true));
  act(() => Toast.show({ type: 'success', text2: 'Copied', onShow }));
  await screen.findByText('Copied');
  expect(isInApp('Copied')).toBe(false);

  screen.rerender(app(false));
  expect(isInApp('Copied')).toBe(true);
  expect(onShow).toHaveBeenCalledTimes(1);
});

test("a persistent toast does not cover a dialog's buttons", async () => {
  render(app(false));
  act(() => Toast.show({ type: 'warning', text2: 'Book a shift', autoHide: false }));
  await screen.findByText('Book a shift');
  screen.rerender(app(true));
  expect(isInApp('Book a shift')).toBe(true);
});

test("a toast stays above the screen's action bar for as long as that is there", async () => {
  render(app(false, true));
  fireEvent(screen.getByTestId('bar'), 'layout', { nativeEvent: { layout: { height: 130 } } });
  act(() => Toast.show({ type: 'success', text2: 'Added', bottomOffset: 95 }));
  expect(await screen.findByTestId('toast')).toHaveStyle({ bottom: 130 });

  screen.rerender(app(false));
  expect(screen.getByTestId('toast')).toHaveStyle({ bottom: 95 + 24 });
});
