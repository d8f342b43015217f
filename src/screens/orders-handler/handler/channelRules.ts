import { isTaskReference } from '@/model/references';

/** A parsed channel event. */
export type ControlTowerEvent =
  | { kind: 'summaryChanged' }
  | { kind: 'invited' | 'assigned' | 'reserved'; questId: string }
  | { kind: 'checkedOut' }
  | { kind: 'notReserved'; message: string }
  /** A server-side error; the app tries to start the task itself. */
  | { kind: 'failed'; message: string; questId?: string };

export const channelEventNames = [
  'summary_user',
  'new_task_assignment',
  'auto_task_assignment',
  'quest_reserved',
  'quest_not_reserved',
  // The server sends both spellings.
  'consecutive_timeout',
  'consecutiveTimeout',
  'internal_server_error',
  'not_found',
] as const;

export type ChannelEventName = (typeof channelEventNames)[number];

type Payload = { userId?: unknown; questId?: unknown; message?: unknown } | null | undefined;

/** Returns null if the event is for another worker or lacks a required task id. */
export function parseChannelEvent(
  eventName: ChannelEventName,
  payload: Payload,
  userId: string,
): ControlTowerEvent | null {
  const isOwn = payload?.userId != null && String(payload.userId) === userId;
  const reference =
    typeof payload?.questId === 'number' ? String(payload.questId) : payload?.questId;
  const questId = isTaskReference(reference) ? reference : undefined;
  const questEvent = (
    kind: 'invited' | 'assigned' | 'reserved',
    isForWorker: boolean,
  ): ControlTowerEvent | null => (isForWorker && questId ? { kind, questId } : null);
  const message = typeof payload?.message === 'string' ? payload.message : '';

  switch (eventName) {
    case 'summary_user':
      return { kind: 'summaryChanged' };
    case 'new_task_assignment':
      return questEvent('invited', isOwn);
    case 'auto_task_assignment':
      // Strict comparison: a numeric `userId` marks an event meant for other consumers.
      return questEvent('assigned', payload?.userId === userId);
    case 'quest_reserved':
      return questEvent('reserved', isOwn);
    case 'quest_not_reserved':
      return isOwn ? { kind: 'notReserved', message } : null;
    case 'consecutive_timeout':
    case 'consecutiveTimeout':
      return isOwn ? { kind: 'checkedOut' } : null;
    case 'internal_server_error':
    case 'not_found':
      return { kind: 'failed', message, questId };
  }
}
