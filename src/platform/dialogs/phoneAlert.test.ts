/*
 * Tests the Android queue of `showAlert` against a fake phone that has room for one alert.
 * `phone.isInFront` is the truth and `knownState` is what JavaScript has heard, so a test can let
 * the two differ. The queue lives in the module and outlasts a test, so each test has to answer
 * all the alerts it raises.
 */
import { Alert, type AlertButton, Platform } from 'react-native';
import { appState } from '../lifecycle/appState';
import { showAlert } from './alert';

type Native = { title: string; buttons: AlertButton[]; onDismiss?: () => void };

/** Android's side: it shows one alert, and drops those that are raised in the background. */
const phone = { isInFront: true, alert: undefined as Native | undefined };
let knownState: 'active' | 'background';
let listener: typeof tell;
let answers: string[];

/**
 * Nothing listens until the first alert is shown, so the first `beforeEach` finds no listener.
 */
function tell(state: typeof knownState) {
  knownState = state;
  listener?.(state);
}

/**
 * The phone has to change first: the listener presents waiting alerts at once, and a phone still
 * in the background would drop them.
 */
function move(state: typeof knownState) {
  phone.isInFront = state === 'active';
  tell(state);
}

/**
 * Without a text, this dismisses the alert. The slot is emptied before the callback runs, because
 * the callback may present the next alert right away.
 */
function close(text?: string) {
  const { buttons = [], onDismiss } = phone.alert ?? {};
  phone.alert = undefined;
  if (text) buttons.find((button) => button.text === text)?.onPress?.();
  else onDismiss?.();
}

/**
 * "No" has a callback, so an alert made here is put back in line when another replaces it.
 */
const ask = (title: string) =>
  showAlert(title, '', [
    { text: 'No', style: 'cancel', onPress: () => void answers.push(`${title} no`) },
    { text: 'Yes', onPress: () => void answers.push(`${title} yes`) },
  ]);

beforeAll(() => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(appState, 'current').mockImplementation(() => knownState);
  jest.spyOn(appState, 'watch').mockImplementation((added) => {
    listener = added;
    return () => {};
  });
  jest.spyOn(Alert, 'alert').mockImplementation((title, _message, buttons = [], options) => {
    if (!phone.isInFront) return;
    const replaced = phone.alert;
    phone.alert = { title, buttons, onDismiss: options?.onDismiss };
    // The new alert is already in place when the old one reports its dismissal, which must not
    // pass for an answer.
    replaced?.onDismiss?.();
  });
});
beforeEach(() => {
  move('active');
  answers = [];
});

// Going to the background leaves "open" at the head of the queue, and the other three line up
// behind it. It is therefore presented again before them.
test('alerts raised in the background appear in turn once the app is active', () => {
  ask('open');
  move('background');
  ask('first');
  showAlert('second');
  ask('third');
  move('active');
  expect(phone.alert?.title).toBe('open');
  close('Yes');
  expect(phone.alert?.title).toBe('first');
  close('Yes');
  expect(phone.alert?.title).toBe('second');
  close('OK');
  close('Yes');
  expect(answers).toEqual(['open yes', 'first yes', 'third yes']);
});

// "error" goes in front of "first". Its only button has no callback, so "last" removes it, and the
// queue becomes "last", "first".
test('an alert that another one replaces appears again if anything depends on it', () => {
  ask('first');
  showAlert('error');
  ask('last');
  expect(phone.alert?.title).toBe('last');
  close();
  expect(phone.alert?.title).toBe('first');
  close('Yes');
  expect(phone.alert).toBeUndefined();
  expect(answers).toEqual(['last no', 'first yes']);
});

test('an alert that is open when the activity is destroyed appears again, unanswered', () => {
  ask('open');
  move('background');
  // This dismissal arrives after the app has left, so it must not count as "No".
  close();
  expect(answers).toEqual([]);
  move('active');
  close('Yes');
  expect(answers).toEqual(['open yes']);
});

test('an alert survives being raised before JavaScript knows that the app has left', () => {
  // JavaScript still believes that the app is active, so "late" is presented at once and the phone
  // drops it.
  phone.isInFront = false;
  ask('late');
  tell('background');
  move('active');
  close('Yes');
  expect(answers).toEqual(['late yes']);
});
