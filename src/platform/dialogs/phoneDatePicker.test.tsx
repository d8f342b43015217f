/*
 * Checks the Android pickers against a fake of the system's dialogs. The fake disagrees with
 * JavaScript about the time zone before 2015, which is how a day can shift on its way into or out
 * of the picker. It also records which dialogs are open, so a test can see them close with their
 * screen.
 */
import { render } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { focusableScreen } from '@/testing/focusableScreen';
import { DatePickerModal } from './datePickerModal';
import { TimePickerModal } from './timePickerModal';

const noop = () => {};

type Dialog = { mode: string; value: Date; onValueChange: (event: object, date: Date) => void };

/** Android knows that the clocks were an hour behind until 2015; JavaScript does not. */
const mockLag = (date: Date) => (date.getFullYear() < 2015 ? 3_600_000 : 0);
/**
 * `shown` is the day on display, and each opening replaces `pickYear` with one that answers that
 * dialog.
 */
const mockPhone = { shown: '', pickYear: (_year: number) => {}, open: new Set<string>() };
jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: {
    open: ({ mode, value, onValueChange }: Dialog) => {
      mockPhone.open.add(mode);
      // Midnight on May 17, 1994 would become 23:00 on May 16 here. Noon becomes 11:00 and stays
      // on the right day.
      const local = new Date(value.getTime() - mockLag(value));
      mockPhone.shown = local.toDateString();
      mockPhone.pickYear = (year) => {
        const picked = new Date(local);
        picked.setFullYear(year);
        // The way back uses the offset of the picked year. Going from 2026 to 1990 adds an hour,
        // so 23:30 would land on May 18, but noon only moves to 13:00.
        onValueChange({}, new Date(picked.getTime() + mockLag(picked)));
      };
    },
    dismiss: (mode: string) => mockPhone.open.delete(mode),
  },
}));

test.each([
  ['a stored birthday', new Date(1994, 4, 17), 'Tue May 17 1994'],
  ['late in the evening', new Date(2026, 4, 17, 23, 30), 'Sun May 17 2026'],
])('the picker shows and returns the right day: %s', (_name, date, shown) => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const onConfirm = jest.fn<void, [Date]>();
  render(
    <DatePickerModal
      open
      date={date}
      confirmText=""
      cancelText=""
      onConfirm={onConfirm}
      onCancel={() => {}}
    />,
  );
  expect(mockPhone.shown).toBe(shown);
  mockPhone.pickYear(1990);
  expect(onConfirm.mock.calls[0]?.[0].toDateString()).toBe('Thu May 17 1990');
});

// `dismiss` removes just the mode it is given, so the set is empty only if both pickers close
// their own dialog.
test("Android's pickers close when another screen opens", () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const { Screen, setFocused } = focusableScreen();
  const texts = { confirmText: '', cancelText: '' };
  render(
    <Screen>
      <DatePickerModal {...texts} open date={new Date()} onConfirm={noop} onCancel={noop} />
      <TimePickerModal {...texts} open time={new Date()} onPick={noop} onClose={noop} />
    </Screen>,
  );
  expect([...mockPhone.open]).toEqual(['date', 'time']);
  setFocused(false);
  expect([...mockPhone.open]).toEqual([]);
});
