import { Toast, currentToast } from './Toast';

jest.useFakeTimers();

const show = (options: object = {}) => {
  const onHide = jest.fn();
  Toast.show({ type: 'error', text2: 'No', onHide, ...options });
  return onHide;
};

test('a toast hides after its timeout and calls onHide once', () => {
  const onHide = show({ visibilityTime: 2500 });
  jest.advanceTimersByTime(2499);
  expect(onHide).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(currentToast.get()).toBeUndefined();
  jest.runAllTimers();
  Toast.hide();
  expect(onHide).toHaveBeenCalledTimes(1);
});

test('a replaced toast is hidden, and the new one gets its full timeout', () => {
  const first = show();
  jest.advanceTimersByTime(3000);
  const second = show();
  expect(first).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(3000);
  expect(second).not.toHaveBeenCalled();
  jest.advanceTimersByTime(500);
  expect(second).toHaveBeenCalledTimes(1);
});

test('a toast with autoHide off stays until it is hidden', () => {
  const onHide = show({ autoHide: false });
  jest.advanceTimersByTime(60_000);
  expect(onHide).not.toHaveBeenCalled();
  Toast.hide();
  expect(onHide).toHaveBeenCalledTimes(1);
});
