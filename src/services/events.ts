import { type Quest } from '@/model/Quest';
import { type k } from './config';

/** App-wide events and their payloads. */
type AppEvents = {
  /** The account can no longer be used: the entry gate takes over. */
  logoutUser: undefined;
  /** The app returned to the foreground. */
  fromBackground: undefined;
  /** A page opened or closed. */
  navigated: undefined;
  /** A store's list has opened. If the check-in covers it, it handles the orders from now on. */
  storeListOpened: undefined;
  storeListClosed: undefined;
  /** The worker entered or left the store of the check-in; `USER_IN_GEOFENCE` says which. */
  storeFenceCrossed: undefined;
  /** The worker was checked out without asking for it, and the app has yet to restart. */
  checkedOut: undefined;
  /** A link has allowed a check-in anywhere, or made the worker a store's supervisor. */
  storeRightsGranted: undefined;
  /** An order invitation: its batch id, or the task. */
  assignmentDeepLink: string | Quest;
  /** An order was force-assigned: its batch id or task id. */
  forceAssignmentDeepLink: string;
  filtersChanged: unknown;
  [k.device.APP_DEEP_LINK_OH_ENABLED]: true;
  [k.device.APP_DEEP_LINK_OH_DISABLED]: true;
};

type Listener<Name extends keyof AppEvents> = (payload: AppEvents[Name]) => void;

const listeners = new Map<keyof AppEvents, Set<(payload: never) => void>>();

/** Returns an unsubscribe function. */
export function onAppEvent<Name extends keyof AppEvents>(
  name: Name,
  listener: Listener<Name>,
): () => void {
  const subscribers = listeners.get(name) ?? new Set();
  listeners.set(name, subscribers.add(listener));
  return () => void subscribers.delete(listener);
}

export function emitAppEvent<Name extends keyof AppEvents>(
  name: Name,
  ...[payload]: AppEvents[Name] extends undefined ? [] : [payload: AppEvents[Name]]
): void {
  // Iterate over a copy: subscribing or unsubscribing during an emit does not affect it.
  for (const listener of [...(listeners.get(name) ?? [])]) {
    (listener as Listener<Name>)(payload as AppEvents[Name]);
  }
}
