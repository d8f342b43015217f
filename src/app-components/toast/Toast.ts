import { createLiveState } from '@/lib/liveState';
import { type ToastOptions } from './toast.types';

const VISIBILITY_MS = 3500;

/** One call of `Toast.show`: showing the same options twice makes two instances. */
export type ToastInstance = { id: number; options: ToastOptions };

let current: ToastInstance | undefined;
let lastId = 0;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

/** Every toast leaves through here, so its `onHide` runs exactly once. */
function replaceWith(next: ToastInstance | undefined) {
  const previous = current;
  current = next;
  clearTimeout(timer);
  timer = undefined;
  if (next && next.options.autoHide !== false) {
    timer = setTimeout(() => replaceWith(undefined), next.options.visibilityTime ?? VISIBILITY_MS);
  }
  notifyListeners();
  previous?.options.onHide?.();
}

/** Short messages over the current screen. A new one replaces the previous one. */
export const Toast = {
  show: (options: ToastOptions) => replaceWith({ id: ++lastId, options }),
  hide: () => {
    if (current) replaceWith(undefined);
  },
};

/** The focused screen's `ActionBar`. */
export const actionBarState = createLiveState<{ bar: { height: number } | null }>({ bar: null });

/** Mounted hosts, bottom to top: the app's, then one for each open dialog. */
const hosts: object[] = [];

const notifyListeners = () => listeners.forEach((listener) => listener());

export const toastHosts = {
  register: (host: object, isInDialog: boolean) => {
    if (isInDialog) hosts.push(host);
    else hosts.unshift(host);
    notifyListeners();
    return () => {
      hosts.splice(hosts.indexOf(host), 1);
      notifyListeners();
    };
  },
  /**
   * An auto-hiding toast goes to the topmost host. A persistent one stays in the app's: over a
   * dialog it would cover the buttons indefinitely.
   */
  isHostOf: ({ options }: ToastInstance, host: object) =>
    hosts.at(options.autoHide === false ? 0 : -1) === host,
};

let lastNotifiedId = 0;

/** Calls `onShow` once, although a toast remounts when a dialog opens or closes. */
export function notifyShown({ id, options }: ToastInstance) {
  if (id <= lastNotifiedId) return;
  lastNotifiedId = id;
  options.onShow?.();
}

export const currentToast = {
  get: () => current,
  subscribe: (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
