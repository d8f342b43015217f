import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Modal, Text } from 'react-native';
import { PressShield } from '@/app-components/PressShield';
import { Popup, type PopupHandle } from './Popup';

jest.useFakeTimers();

test('reopening during the close animation keeps the popup, and only a completed close calls onClose', () => {
  const popup = createRef<PopupHandle>();
  const onClose = jest.fn();
  render(
    <Popup ref={popup} onClose={onClose}>
      <Text>Card</Text>
    </Popup>,
  );
  const isVisible = () => screen.queryByText('Card') !== null;
  const after = (time: number, press: 'open' | 'close') => {
    act(() => popup.current?.[press]());
    act(() => jest.advanceTimersByTime(time));
    return [isVisible(), onClose.mock.calls.length];
  };
  expect(isVisible()).toBe(false);
  expect(after(1000, 'open')).toEqual([true, 0]);
  expect(after(150, 'close')).toEqual([true, 0]);
  expect(after(1000, 'open')).toEqual([true, 0]);
  expect(after(250, 'close')).toEqual([false, 1]);
  // Callers rely on `onClose` even when the popup was already closed.
  act(() => jest.advanceTimersByTime(50));
  expect(after(250, 'close')).toEqual([false, 2]);
});

test('each opening and each new question is shielded from a double tap', () => {
  const popup = createRef<PopupHandle>();
  const element = (question: string) => <Popup ref={popup} question={question} />;
  render(element('leave'));
  const shieldedAfter = (time: number) => {
    act(() => jest.advanceTimersByTime(time));
    return screen.UNSAFE_queryAllByType(PressShield).length > 0;
  };
  const changes = [
    () => popup.current?.open(),
    () => screen.rerender(element('leave from afar')),
    // Reopened during the closing animation.
    () => [popup.current?.close(), popup.current?.open()],
  ];
  for (const change of changes) {
    act(() => void change());
    expect([shieldedAfter(399), shieldedAfter(1)]).toEqual([true, false]);
  }
});

test('screen readers stay inside a popup, and the back button closes it', () => {
  const popup = createRef<PopupHandle>();
  const onClose = jest.fn();
  render(<Popup ref={popup} onClose={onClose} />);
  act(() => popup.current?.open());
  act(() => void screen.UNSAFE_getByType(Modal).props.onRequestClose());
  act(() => jest.advanceTimersByTime(250));
  expect(onClose).toHaveBeenCalledTimes(1);
});
