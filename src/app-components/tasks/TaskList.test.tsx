/*
 * Checks the task cards through what a worker sees and presses, using the shared samples. One
 * table fixes the buttons and actions of a card, another its texts; the remaining tests cover
 * calls, the check-in, the wording of the cancellation note and the collapsing of long order
 * lists. The expected texts depend on the current locale, which is global state shared by these
 * tests.
 */
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { setLocale } from '@/locales';
import { OrderIdListProvider } from '../orders/OrderIdListProvider';
import { sampleTasks } from './samples';
import { TaskItem } from './TaskItem';
import { TaskList } from './TaskList';

beforeAll(() => setLocale('en'));

/**
 * Throws on an unknown id, so a renamed sample fails with a clear message instead of rendering an
 * undefined task.
 */
const card = (id: string) => {
  const task = sampleTasks.find((each) => each.id === id);
  if (!task) throw new Error(`no sample ${id}`);
  return task;
};

/** Presses every button of a card and returns the resulting actions. */
function press(id: string, isConnected = true) {
  const onPressHandler = jest.fn();
  render(<TaskItem task={card(id)} isConnected={isConnected} onPressHandler={onPressHandler} />);
  // Footer buttons carry a test id and the call button does not, so this filter keeps the call
  // button out of the results for "order-held".
  const buttons = screen.queryAllByRole('button').filter((each) => each.props.testID);
  return buttons.map((button) => {
    // Clears earlier calls, so that `calls[0]` below belongs to this press.
    onPressHandler.mockClear();
    fireEvent.press(button);
    // Matches any non-empty text; `getByText` throws unless the button contains exactly one such
    // text.
    const label = within(button).getByText(/./).props.children as string;
    // Stays undefined when the press reaches no handler, as with a disabled button; the result
    // then reads "Take task: nothing".
    const action = onPressHandler.mock.calls[0]?.[0];
    if (action) expect(action.payload.id).toBe(id);
    return `${label}: ${action?.type ?? 'nothing'}`;
  });
}

test.each([
  ['open', ['Reserve: RESERVE', 'Start task: START']],
  ['bellvo', ['Reserve: RESERVE']],
  ['reserved', ['Start task: START', 'Cancel Booking: CANCEL']],
  ['reserved-by-me', ['Start task: START', 'Cancel Booking: CANCEL']],
  ['rejected', ['Review: OPEN_DEEP_LINK', 'Cancel Task: CANCEL']],
  ['reserved-by-other', []],
  ['just-reserved', []],
  ['limit', ['Start task: START']],
  ['limit-bellvo', []],
  ['disabled', []],
  ['courses', ['Complete your training: GO_TO_TRAINING']],
  ['order-open', ['Take task: RESERVE', 'Assign task: ASSIGN']],
  ['order-held', ['Take task: nothing']],
  ['order-started', ['Start picking: START', 'Cancel Task: CANCEL']],
  ['order-late', ['Start picking: START', 'Cancel Task: nothing']],
  [
    'order-in-progress',
    ['Abrir Bellvo: OPEN_DEEP_LINK', 'Terminar manualmente: MANUAL_END', 'Cancel Task: CANCEL'],
  ],
  ['order-tagged', ['Upload evidence: UPLOAD_EVIDENCE']],
  ['order-lost', ['Take task: nothing']],
  ['BTCH-slots', ['Continue: CONTINUE_BATCH']],
  ['booking', ['Reserve: RESERVE']],
  ['booked', ['Cancel Booking: CANCEL']],
  ['booking-disabled', []],
])('the card "%s" offers %j', (id, actions) => {
  // Compares whole arrays, so the order of the buttons counts and an extra button fails the test.
  expect(press(id)).toEqual(actions);
});

// Dimmed buttons must remain pressable, leaving it to the handler to respond to the missing
// check-in.
test('a press without a check-in still calls the handler', () => {
  expect(press('open', false)).toEqual(['Reserve: RESERVE', 'Start task: START']);
});

test('an order held by another worker names them and offers a call', () => {
  const onCall = jest.fn();
  render(<TaskItem task={card('order-held')} onPressCallHandler={onCall} />);
  expect(screen.getByText('Picking por Ana')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: /call/i }));
  expect(onCall).toHaveBeenCalledWith({ phoneNumber: '5550101' });
});

// Strings must match a whole text, while the patterns find the limit inside it. "Retry 1/3" comes
// from a count of 1 and a maximum of 3.
test.each([
  ['rejected', 'Retry 1/3'],
  ['order-late', 'Delayed task, start it as soon as possible.'],
  ['limit', /\(3\)/],
  ['limit-bellvo', /\(15\)/],
  ['just-reserved', 'Oops! Another user has just booked this task'],
  ['BTCH-slots', '11:00 - 12:00'],
])('the card "%s" says %s', (id, text) => {
  render(<TaskItem task={card(id)} isConnected />);
  expect(screen.getByText(text)).toBeTruthy();
});

test.each([
  ['es-MX', 'Cancela hasta media hora antes de comenzar la tarea'],
  ['pt-BR', 'Cancele até meia hora antes de começar a tarefa'],
  ['en', 'You can cancel until half an hour before starting the task'],
])('the cancellation deadline reads as a sentence in %s', (locale, sentence) => {
  // The locale outlasts the test. English is the last row of the table, so the test that follows
  // runs in English again.
  setLocale(locale);
  render(<TaskItem task={card('order-started')} isConnected />);
  expect(screen.getByText(sentence)).toBeTruthy();
});

test('orders beyond the third collapse into a count that expands if allowed', () => {
  const tasks = [card('BTCH-chips')];
  render(<TaskList tasks={tasks} />);
  // Five orders show three chips and "+2". Without the provider's permission, pressing the count
  // must not reveal the fifth order, 1005.
  fireEvent.press(screen.getByText('+2'));
  expect(screen.queryByText('1005')).toBeNull();

  // From here on `screen` refers to this second render, where expanding is allowed.
  render(
    <OrderIdListProvider config={{ allowExpand: true }}>
      <TaskList tasks={tasks} />
    </OrderIdListProvider>,
  );
  fireEvent.press(screen.getByText('+2'));
  expect(screen.getByText('1005')).toBeTruthy();
  // Once expanded, the count itself has to disappear.
  expect(screen.queryByText('+2')).toBeNull();
});
