import { type OnBackPress } from './backButton.types';

const handlers: (() => boolean)[] = [];

/** An extra history entry for the back button to pop. It is pushed again after a handled press. */
const guard = { appGuard: true };

function pushGuard() {
  const state = window.history.state as Partial<typeof guard> | null;
  if (!state?.appGuard) window.history.pushState(guard, '');
}

function handleBack() {
  const handled = [...handlers].reverse().some((handler) => handler());
  if (handled) pushGuard();
  else window.history.back();
}

let listening = false;

export const onBackPress: OnBackPress = (handler) => {
  if (!listening) {
    listening = true;
    pushGuard();
    window.addEventListener('popstate', handleBack);
  }
  handlers.push(handler);
  return () => {
    const index = handlers.lastIndexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
  };
};
