import { type ToastOptions } from './toast.types';

const VISIBILITY_MS = 3500;

/** One showing of a toast: the same options shown twice are two. */
export type Showing = { id: number; options: ToastOptions };

let current: Showing | undefined;
let shown = 0;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

/** Whatever was on screen is gone by then, so its `onHide` runs once, however it went. */
function replaceWith(next: Showing | undefined) {
  const gone = current;
  current = next;
  clearTimeout(timer);
  timer = undefined;
  if (next && next.options.autoHide !== false) {
    timer = setTimeout(() => replaceWith(undefined), next.options.visibilityTime ?? VISIBILITY_MS);
  }
  listeners.forEach((listener) => listener());
  gone?.options.onHide?.();
}

/** Short messages over whatever screen is showing. A new one takes the place of the last. */
export const Toast = {
  show: (options: ToastOptions) => replaceWith({ id: ++shown, options }),
  hide: () => {
    if (current) replaceWith(undefined);
  },
};

export const toastOnScreen = {
  get: () => current,
  subscribe: (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
