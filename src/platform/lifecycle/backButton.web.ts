import { type OnBackPress } from './backButton.types';

const handlers: (() => boolean)[] = [];

/** Going back leaves this extra entry of the page's history, which is then put up again. */
const guard = { appGuard: true };

function putGuard() {
  const state = window.history.state as Partial<typeof guard> | null;
  if (!state?.appGuard) window.history.pushState(guard, '');
}

function handleBack() {
  const handled = [...handlers].reverse().some((handler) => handler());
  if (handled) putGuard();
  else window.history.back();
}

let listening = false;

export const onBackPress: OnBackPress = (handler) => {
  if (!listening) {
    listening = true;
    putGuard();
    window.addEventListener('popstate', handleBack);
  }
  handlers.push(handler);
  return () => {
    const index = handlers.lastIndexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
  };
};
