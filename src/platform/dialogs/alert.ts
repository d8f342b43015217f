import { Alert, type AppStateStatus, Platform } from 'react-native';
import { appState } from '../lifecycle/appState';
import { type AlertButton, decliningButton, type ShowAlert } from './alert.types';

type AlertRequest = Parameters<ShowAlert>;

/** How much later than Android JavaScript may learn that the app has left the foreground. */
const STATE_DELAY_MS = 1000;

const waiting: AlertRequest[] = [];
const open = new Set<{ request: AlertRequest; openedAt: number }>();
let isWatching = false;

function present(request: AlertRequest) {
  const [title, message, requested, options] = request;
  const buttons = requested?.length ? requested : [{ text: 'OK' }];
  const alert = { request, openedAt: Date.now() };
  open.add(alert);

  const close = (button?: AlertButton) => {
    if (!open.delete(alert)) return;
    button?.onPress?.();
    presentNext();
  };
  Alert.alert(
    title,
    message,
    buttons.map((button) => ({ ...button, onPress: () => close(button) })),
    // Android also calls this when another alert replaces this one.
    { ...options, onDismiss: () => close(decliningButton(buttons)) },
  );
}

function presentNext() {
  if (open.size || appState.current() !== 'active') return;
  const next = waiting.shift();
  if (next) present(next);
}

function onChangeState(state: AppStateStatus) {
  if (state === 'active') return presentNext();
  for (const alert of [...open].reverse()) {
    // A new one may have been raised too late to appear, so it is presented again.
    if (Date.now() - alert.openedAt > STATE_DELAY_MS) continue;
    open.delete(alert);
    waiting.unshift(alert.request);
  }
}

/**
 * While its activity is paused, Android drops an alert without calling any of its buttons, so it
 * has to wait here.
 */
const showOnAndroid: ShowAlert = (...request) => {
  if (!isWatching) appState.watch(onChangeState);
  isWatching = true;
  if (appState.current() === 'active') present(request);
  else waiting.push(request);
};

export const showAlert: ShowAlert = (...request) =>
  Platform.OS === 'android' ? showOnAndroid(...request) : Alert.alert(...request);
