/*
 * Connects a task list to one long-lived handler: creates it on the first render, opens it in an
 * effect, re-renders on its state changes and passes it new route params.
 */
import { useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { useLatest } from '@/lib/useLatest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { useSession } from '@/services/session';
import { createOrdersHandler } from '../handler/createOrdersHandler';
import { type TaskListHost } from './types';

/** Check-in, the control tower's channel, invitations and forced assignments of one task list. */
export function useOrdersHandler(list: TaskListHost) {
  const session = useSession();
  const latest = useLatest(session);
  // The initializer runs once per mount, so the handler gets a getter for the session; a plain
  // value would go stale.
  const [handler] = useState(() => createOrdersHandler(list, () => latest.current));
  const state = useSyncExternalStore(handler.subscribe, handler.getState);

  // What `open` returns becomes the effect's cleanup.
  useEffect(() => handler.open(), [handler]);

  // Show an invitation or assignment that arrives as a route param.
  const seen = useRef<Pick<QuestsScreenParams, 'popupQuest' | 'forceAssignedQuest'>>({});
  // Runs after every render, since `list.params()` is no dependency React can watch. Comparing
  // with `seen` shows each new param once.
  useEffect(() => {
    const { popupQuest, forceAssignedQuest } = list.params();
    const { current: before } = seen;
    seen.current = { popupQuest, forceAssignedQuest };
    if (popupQuest && popupQuest !== before.popupQuest) {
      handler.invitations.showFromRoute(popupQuest);
    }
    if (forceAssignedQuest && forceAssignedQuest !== before.forceAssignedQuest) {
      handler.assignments.showFromRoute(forceAssignedQuest);
    }
  });

  return useMemo(() => ({ ...handler, state }), [handler, state]);
}

export type OrdersHandlerWithPopups = ReturnType<typeof useOrdersHandler>;
