/*
 * Renders fields through the registry and drives them as a user would. `show` mounts one field
 * under an owner that holds its answer, records each reported answer in order, and can replace the
 * answer from outside. The tests then compare the recorded list and what is on screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentType, useState } from 'react';
import { type Answer, type FormQuestion } from '@/model/Form';
import { type FieldProps } from '../fields.types';
import { fields } from './registry';

/** Holds the answer in state, as `Questions` does, and lets a test change it externally. */
function show(question: Partial<FormQuestion>, start: Answer = null, error = '') {
  const whole = { id: 1, response_type: 'NUMBER', title: 'Pan', ...question } as FormQuestion;
  // Taking the component from the registry includes its adapters in the test, such as the default
  // for `decimal`.
  const Field = fields[whole.response_type] as ComponentType<FieldProps>;
  const noop = () => undefined;
  const page = { isFooter: false, onCheckLocation: noop, awaitAnswer: noop, readAnswer: noop };
  // `set` does nothing until `Owner` renders and puts its state setter here.
  const outside = { answer: start, set: (_answer: Answer) => {} };
  const answers: Answer[] = [];
  const cleared = jest.fn();
  function Owner() {
    const [answer, setAnswer] = useState(start);
    outside.set = setAnswer;
    // Kept in state so that `onChange` is the same function on every render; `memoInput` ignores a
    // changed handler and would leave the field with an old one.
    const [onChange] = useState(() => (next: Answer) => {
      answers.push(next);
      setAnswer(next);
    });
    const field = { question: whole, answer, error, onChange, onFocus: cleared, page };
    return <Field {...field} />;
  }
  render(<Owner />);
  // `act` applies the update before the test reads the screen. A change made this way is not added
  // to `answers`.
  return { answers, cleared, set: (answer: Answer) => act(() => outside.set(answer)) };
}
/**
 * Looked up on every call, because an element found earlier may be out of date after a render.
 */
const input = () => screen.getByTestId('forms-input');
const type = (text: string) => fireEvent.changeText(input(), text);
const option = (value: string) => fireEvent.press(screen.getByText(value));
const open = () => fireEvent.press(screen.getByTestId('picker-toggle'));
const confirm = () => fireEvent.press(screen.getByTestId('picker-buttonRight'));
/**
 * The id differs from the value, so a field that stores the wrong one of them fails.
 */
const optionsOf = (...values: string[]) => values.map((value) => ({ id: `#${value}`, value }));

test('a number field keeps the typed text and follows an external change', () => {
  const { answers, set } = show({}, 7);
  expect(input().props.value).toBe('7');
  for (const text of ['1.', '1.0', '1.05', 'abc', '2,5']) {
    type(text);
    expect(input().props.value).toBe(text);
  }
  // "1." and "1.0" both report 1, so `onChange` is called for every edit, even when the number
  // stays the same.
  expect(answers).toEqual([1, 1, 1.05, null, 2.5]);
  set(20);
  expect(input().props.value).toBe('20');
});

// In the first row the added 3 pushes the digits left, from 0.50 to 5.03. In the second the text
// is taken as it stands, so 12.5 is 1250 cents.
test.each([
  // decimal, answer in cents, what opens, typed, answer in cents
  [true, 50, '0.50', '0.503', 503],
  [false, 1200, '12', '12.5', 1250],
])('money with digits from the right: %s', (decimal, cents, opens, typed, answer) => {
  const { answers } = show({ response_type: 'CURRENCY', meta: { decimal } }, cents);
  expect(input().props.value).toBe(opens);
  type(typed);
  expect(answers).toEqual([answer]);
});

// The rating answers the bare payload, the vehicle the object around it.
test.each([
  ['RATING_SCALE', 'BAD'],
  ['VEHICLE', { payload: 'car' }],
] as const)('the first choice of a %s answers %j', (response_type, answer) => {
  const { answers } = show({ response_type });
  fireEvent.press(screen.getAllByRole('radio')[0] as never);
  expect(answers).toEqual([answer]);
});

test('a quantity may have a fraction', () => {
  const { answers } = show({ response_type: 'PICKING_INPUT' });
  // The comma is decimal here, although three digits follow it.
  fireEvent.changeText(screen.getByPlaceholderText('0'), '1,255');
  expect(answers).toEqual([1.255]);
});

test('a dropdown reports the confirmed option, never a stale one', () => {
  // Twelve options are enough to bring up the search bar used below.
  const question_options = optionsOf('Camión', 'Cámara', ...'ABCDEFGHIJ');
  const { answers, set } = show({ response_type: 'DROPDOWN', question_options });
  open();
  // Nothing was chosen yet, so this confirm reports null.
  confirm();
  // A soft-rejected task's answer arrives after the field has mounted.
  set('#Camión');
  open();
  confirm();
  open();
  fireEvent.changeText(screen.getByPlaceholderText('Buscar'), 'CÁM');
  // The search ignores case but not accents: "CÁM" finds Cámara and leaves out Camión.
  expect(screen.getAllByTestId('picker-itemLabel')).toHaveLength(1);
  option('Cámara');
  confirm();
  open();
  // The left button closes the picker without an answer, so the list below has three entries for
  // four openings.
  fireEvent.press(screen.getByTestId('picker-buttonLeft'));
  expect(answers).toEqual([null, '#Camión', '#Cámara']);
});

test('free text may start with an option’s value', () => {
  const { answers } = show({
    response_type: 'DROPDOWN_TEXT',
    question_options: optionsOf('Pan', 'Leche', 'Otro'),
  });
  open();
  option('Otro');
  confirm();
  // The focus keeps the input open when the text reads "Pan", which is also an option; without it,
  // the field would switch back to the dropdown alone.
  fireEvent(input(), 'focus');
  for (const text of ['Pa', 'Pan', 'Panela']) type(text);
  expect(answers).toEqual(['', 'Pa', 'Pan', 'Panela']);
  type('Leche');
  // Once the focus is gone, "Leche" counts as the listed option, so the input closes and the
  // dropdown shows it.
  fireEvent(input(), 'blur');
  expect(screen.queryByTestId('forms-input')).toBeNull();
  screen.getByText('Leche');
});

test('a checkbox shows its ticks despite an error, and clears the error first when pressed', () => {
  const question = { response_type: 'CHECKBOX', question_options: optionsOf('A', 'B') } as const;
  const { answers, cleared } = show(question, ['#A'], 'Elige menos');
  // The box stays checked although the field has an error.
  expect(screen.getByLabelText('A')).toBeChecked();
  fireEvent.press(screen.getByLabelText('B'));
  // `onFocus` is what clears the error, and one press must call it exactly once.
  expect(cleared).toHaveBeenCalledTimes(1);
  expect(answers).toEqual([['#A', '#B']]);
});

test('HTML instructions can be reloaded after a failure', () => {
  show({ response_type: 'HTML', html_content: 'a.html' });
  // Throws when no iframe is rendered, which the check after the failure relies on.
  const page = () => screen.UNSAFE_getByType('iframe' as never);
  const { src, onError } = page().props as { src: string; onError: () => void };
  act(onError);
  expect(() => page()).toThrow();
  fireEvent.press(screen.getByText('Intentar de nuevo'));
  // The retry must load the same address again.
  expect(page().props).toMatchObject({ src });
});
