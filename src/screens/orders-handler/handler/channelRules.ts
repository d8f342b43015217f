import { isTaskReference } from '@/model/references';

/** What the control tower tells a worker on the channel. */
export type Told =
  | { kind: 'summaryChanged' }
  | { kind: 'invited' | 'assigned' | 'reserved'; questId: string }
  | { kind: 'checkedOut' }
  | { kind: 'notReserved'; message: string }
  /** Something failed there; the app tries to start the task by itself. */
  | { kind: 'failed'; message: string; questId?: string };

export const channelEvents = [
  'summary_user',
  'new_task_assignment',
  'auto_task_assignment',
  'quest_reserved',
  'quest_not_reserved',
  // Both spellings are sent.
  'consecutive_timeout',
  'consecutiveTimeout',
  'internal_server_error',
  'not_found',
] as const;

export type ChannelEvent = (typeof channelEvents)[number];

type Payload = { userId?: unknown; questId?: unknown; message?: unknown } | null | undefined;

/** Nothing when the event is another worker's, or names no task where it should. */
export function meaningOf(event: ChannelEvent, payload: Payload, userId: string): Told | null {
  const isOwn = payload?.userId != null && String(payload.userId) === userId;
  const questId = isTaskReference(payload?.questId) ? payload.questId : undefined;
  const about = (kind: 'invited' | 'assigned' | 'reserved', isMeant: boolean): Told | null =>
    isMeant && questId ? { kind, questId } : null;
  const message = typeof payload?.message === 'string' ? payload.message : '';

  switch (event) {
    case 'summary_user':
      return { kind: 'summaryChanged' };
    case 'new_task_assignment':
      return about('invited', isOwn);
    case 'auto_task_assignment':
      // A number in place of the text marks an event for other receivers.
      return about('assigned', payload?.userId === userId);
    case 'quest_reserved':
      return about('reserved', isOwn);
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
