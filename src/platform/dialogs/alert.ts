import { Alert, type AppStateStatus, Platform } from 'react-native';
import { appState } from '../lifecycle/appState';
import { type AlertButton, decliningButton, type ShowAlert } from './alert.types';

type AlertRequest = Parameters<ShowAlert>;

/** Alerts without an answer yet, in the order in which they appear. */
const queue: AlertRequest[] = [];
/** Identifies the native alert that shows the first of the queue. */
let shown: object | undefined;
let isWatching = false;

const buttonsOf = ([, , buttons]: AlertRequest): AlertButton[] =>
  buttons?.length ? buttons : [{ text: 'OK' }];

function present() {
  const [request] = queue;
  if (shown || !request || appState.current() !== 'active') return;
  const [title, message, , options] = request;
  const buttons = buttonsOf(request);
  const alert = (shown = {});

  const close = (button?: AlertButton) => {
    // Android also reports that an alert closed because another one replaced it.
    if (shown !== alert) return;
    shown = undefined;
    queue.shift();
    button?.onPress?.();
    present();
  };
  Alert.alert(
    title,
    message,
    buttons.map((button) => ({ ...button, onPress: () => close(button) })),
    { ...options, onDismiss: () => close(decliningButton(buttons)) },
  );
}

function onChangeState(state: AppStateStatus) {
  // An alert raised just before may never have appeared, and the activity may be destroyed with an
  // open one. Neither is an answer, so the alert is presented again on return.
  if (state !== 'active') shown = undefined;
  present();
}

/**
 * While its activity is paused, Android drops an alert without calling any of its buttons, so it
 * has to wait here. A new alert also replaces the open one, which therefore appears again
 * afterwards, unless its dismissal has no effect, as with a network error.
 */
const showOnAndroid: ShowAlert = (...request) => {
  if (!isWatching) appState.watch(onChangeState);
  isWatching = true;
  if (appState.current() !== 'active') return void queue.push(request);
  const [open] = queue;
  if (shown && open && !decliningButton(buttonsOf(open))?.onPress) queue.shift();
  queue.unshift(request);
  shown = undefined;
  present();
};

export const showAlert: ShowAlert = (...request) =>
  Platform.OS === 'android' ? showOnAndroid(...request) : Alert.alert(...request);
