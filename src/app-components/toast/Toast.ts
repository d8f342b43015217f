import { type ToastOptions } from './toast.types';

const VISIBILITY_MS = 3500;

/** One showing of a toast: the same options shown twice are two. */
export type ToastInstance = { id: number; options: ToastOptions };

let current: ToastInstance | undefined;
let shown = 0;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

/** Whatever was on screen is gone by then, so its `onHide` runs once, however it went. */
function replaceWith(next: ToastInstance | undefined) {
  const gone = current;
  current = next;
  clearTimeout(timer);
  timer = undefined;
  if (next && next.options.autoHide !== false) {
    timer = setTimeout(() => replaceWith(undefined), next.options.visibilityTime ?? VISIBILITY_MS);
  }
  tellAll();
  gone?.options.onHide?.();
}

/** Short messages over whatever screen is showing. A new one takes the place of the last. */
export const Toast = {
  show: (options: ToastOptions) => replaceWith({ id: ++shown, options }),
  hide: () => {
    if (current) replaceWith(undefined);
  },
};

/** Where toasts can appear: in the app, and in each open dialog, which lies above the app. */
const places: object[] = [];

const tellAll = () => listeners.forEach((listener) => listener());

export const toastHosts = {
  register: (place: object, isInDialog: boolean) => {
    if (isInDialog) places.push(place);
    else places.unshift(place);
    tellAll();
    return () => {
      places.splice(places.indexOf(place), 1);
      tellAll();
    };
  },
  /**
   * A passing message is read above whatever is open. One that stays belongs to the screen: over a
   * dialog it would cover the buttons for good.
   */
  isHostOf: ({ options }: ToastInstance, place: object) =>
    places.at(options.autoHide === false ? 0 : -1) === place,
};

let lastTold = 0;

/** A toast is drawn anew when a dialog above or below it opens or goes, but has appeared once. */
export function notifyShown({ id, options }: ToastInstance) {
  if (id <= lastTold) return;
  lastTold = id;
  options.onShow?.();
}

export const currentToast = {
  get: () => current,
  subscribe: (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
