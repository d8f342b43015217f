import { type Quest } from '@/model/Quest';
import { type k } from './config';

/** What one part of the app tells others that it does not know, and what comes along with it. */
export type AppEvents = {
  /** The account may not go on: the entry gate takes over. */
  logoutUser: undefined;
  /** The worker looks at the app again. */
  fromBackground: undefined;
  /** An order is offered: its batch reference, or the task. */
  assignmentDeepLink: string | Quest;
  /** An order was given to the worker without asking: its batch reference or task id. */
  forceAssignmentDeepLink: string;
  filtersChanged: unknown;
  [k.device.APP_DEEP_LINK_OH_ENABLED]: true;
  [k.device.APP_DEEP_LINK_OH_DISABLED]: true;
};

type Listener<Name extends keyof AppEvents> = (payload: AppEvents[Name]) => void;

const listeners = new Map<keyof AppEvents, Set<(payload: never) => void>>();

/** The answer ends the subscription. */
export function onAppEvent<Name extends keyof AppEvents>(
  name: Name,
  listener: Listener<Name>,
): () => void {
  const own = listeners.get(name) ?? new Set();
  listeners.set(name, own.add(listener));
  return () => void own.delete(listener);
}

export function emitAppEvent<Name extends keyof AppEvents>(
  name: Name,
  ...[payload]: AppEvents[Name] extends undefined ? [] : [payload: AppEvents[Name]]
): void {
  // Whoever leaves while the event goes round is still told; whoever comes is not.
  for (const listener of [...(listeners.get(name) ?? [])]) {
    (listener as Listener<Name>)(payload as AppEvents[Name]);
  }
}
