/*
 * Checks how dialogs, sheets, the calendar and the picker behave when pressed, above all in the
 * moments after they open. Components are rendered for real and driven by fired events, while time
 * is controlled in two ways: fake timers for shields and animations, and a mocked Date.now for the
 * backdrop's double-tap guard. Tests that replace timers or the clock put them back at their end,
 * because both are shared with the tests that follow.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { setLocale } from '@/locales';
import { QoCalendar } from './calendar/QoCalendar';
import { ModalComponent } from './modal/ModalComponent';
import { PressShield } from './PressShield';
import { BottomPicker } from './sheet/BottomPicker';
import { BottomSheet } from './sheet/BottomSheet';

// The tests find elements by English text such as "May 2026", "Select" and "Confirm", so the
// locale has to be set first.
beforeAll(() => setLocale('en'));

test('a loading dialog blocks only its main action', () => {
  const [upper, bottom] = [jest.fn(), jest.fn()];
  render(
    <ModalComponent
      headerText="Sure?"
      upperButtonText="No"
      upperButtonHandler={upper}
      bottomButtonText="Yes"
      bottomButtonhandler={bottom}
      isLoading
    />,
  );
  fireEvent.press(screen.getByText('No'));
  fireEvent.press(screen.getByTestId('modalComponent-bottomButton'));
  // Counts the calls per button: one for the upper, none for the bottom one while loading.
  expect([upper, bottom].map((each) => each.mock.calls.length)).toEqual([1, 0]);
});

test('a calendar confirms the local day that was pressed, and closes', () => {
  const [onConfirm, onPressClose] = [jest.fn(), jest.fn()];
  // Months count from 0, so this is 12 May, at 23:30 local time. So late in the day, a conversion
  // to UTC would land on 13 May in zones west of Greenwich.
  const value = { date: new Date(2026, 4, 12, 23, 30) };
  render(<QoCalendar visible value={value} onConfirm={onConfirm} onPressClose={onPressClose} />);
  expect(screen.getByText('May 2026')).toBeTruthy();

  fireEvent.press(screen.getByTestId('qoCalendar-nextButton'));
  fireEvent.press(screen.getByLabelText('3 June'));
  fireEvent.press(screen.getByText('Confirm'));
  // The expected date is local midnight on 3 June; the 23:30 of the initial value must not carry
  // over.
  expect(onConfirm).toHaveBeenCalledWith({ date: new Date(2026, 5, 3) });
  expect(onPressClose).toHaveBeenCalledTimes(1);
});

test('a picker reports both values of the row that was pressed', () => {
  const onChange = jest.fn();
  render(
    <BottomPicker
      data={[{ id: 1, plan: { name: 'Basic', code: 'B' } }]}
      selectedValue="id"
      selectedValue2="plan.code"
      selectedLabel="plan.name"
      onChange={onChange}
      onModalOpen={jest.fn()}
    />,
  );
  fireEvent.press(screen.getByText('Select'));
  fireEvent.press(screen.getByText('Basic'));
  // The second value is reached through the dotted path "plan.code" in the row's data.
  expect(onChange).toHaveBeenCalledWith(1, 'B');
  expect(screen.queryByText('Basic')).toBeNull();
});

test('a sheet that opened over the keyboard grows by the inset that comes back', async () => {
  jest.useFakeTimers();
  // The bottom inset is the only thing that varies between renders, standing for the system bar
  // that the keyboard hides at first.
  const sheet = (bottom: number) => (
    <SafeAreaInsetsContext.Provider value={{ top: 0, right: 0, bottom, left: 0 }}>
      <BottomSheet visible size="auto" closeSheet={() => {}}>
        <Text>Edit</Text>
      </BottomSheet>
    </SafeAreaInsetsContext.Provider>
  );
  // Layout does not run in tests, so the content's height is reported by hand. The 200 ms then let
  // the height animation finish before it is read.
  const heightAfterLayout = async (height: number) => {
    fireEvent(screen.getByText('Edit'), 'layout', { nativeEvent: { layout: { height } } });
    await act(() => jest.advanceTimersByTimeAsync(200));
    // Looks for the host element that carries Reanimated's test style; the string type rules out
    // the composite components around it.
    const panel = screen.UNSAFE_root.find(
      ({ type, props }) => typeof type === 'string' && 'jestAnimatedStyle' in props,
    );
    return getAnimatedStyle(panel).height;
  };
  render(sheet(0));
  expect(await heightAfterLayout(200)).toBe(200);
  screen.rerender(sheet(48));
  // The 48 of returning inset is added to the first height: 200 + 48 = 248.
  expect(await heightAfterLayout(248)).toBe(248);
  // Other changes of the content keep the first height.
  expect(await heightAfterLayout(300)).toBe(248);
  jest.useRealTimers();
});

test.each([
  [
    'a dialog that goes on to another question',
    [<ModalComponent headerText="Take it?" />, <ModalComponent headerText="Deliver it too?" />],
  ],
  [
    'a sheet that opens again',
    [true, false, true].map((visible) => <BottomSheet visible={visible} closeSheet={() => {}} />),
  ],
])('%s is shielded from a double tap each time', (_name, [first = <></>, ...later]) => {
  jest.useFakeTimers();
  // Detects the shield by its component type, as it has no text to look for.
  const isShielded = () => screen.UNSAFE_queryAllByType(PressShield).length > 0;
  const shieldedAfter = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms));
    return isShielded();
  };
  render(first);
  // The two calls advance the same clock, so they look at 399 ms and 400 ms: still shielded, then
  // free.
  expect([shieldedAfter(399), shieldedAfter(1)]).toEqual([true, false]);
  // Passes through every later state in turn. For the sheet that means closing and opening again,
  // which must start a full new 400 ms.
  later.forEach((element) => screen.rerender(element));
  expect([shieldedAfter(399), shieldedAfter(1)]).toEqual([true, false]);
  jest.useRealTimers();
});

test.each([
  ['sheet', (close: () => void) => <BottomSheet visible closeSheet={close} />],
  [
    'calendar',
    (close: () => void) => <QoCalendar visible onConfirm={close} onPressClose={close} />,
  ],
])('a double tap does not close the %s that its first tap opened', async (_name, panel) => {
  const clock = jest.spyOn(Date, 'now');
  const close = jest.fn();
  // Sets the time of the tap, presses the backdrop and returns how often close has been called
  // since the panel was rendered.
  const tapBackdropAt = async (time: number) => {
    clock.mockReturnValue(time);
    // The backdrop has no label or test ID here, so it is found by being unfocusable; the first
    // match is taken.
    const [backdrop] = screen.UNSAFE_getAllByProps({ focusable: false });
    await act(async () => void (backdrop && fireEvent.press(backdrop)));
    return close.mock.calls.length;
  };
  // The second time, the clock was set back by an hour.
  for (const later of [11_000, 11_000 - 3_600_000]) {
    // The panel opens at 10,000. A tap 150 ms later is ignored, while one at 11,000 closes it. In
    // the second round that tap comes at -3,589,000, before the opening time, and must still close
    // the panel rather than wait for the clock to catch up.
    clock.mockReturnValue(10_000);
    close.mockClear();
    render(panel(close));
    expect(await tapBackdropAt(10_150)).toBe(0);
    expect(await tapBackdropAt(later)).toBe(1);
    screen.unmount();
  }
  clock.mockRestore();
});
