import { act, render, screen, within } from '@testing-library/react-native';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ModalComponent } from '../modal/ModalComponent';
import { QuorviToast } from './QuorviToast';
import { Toast } from './Toast';

const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const app = (hasDialog: boolean) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <View testID="app">
      <QuorviToast />
    </View>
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
