import { isRecent } from '@/lib/isRecent';

type Reminder = { scheduledAt: number; delayMs: number; send: () => void };

const pending = new Set<Reminder>();

function fire(reminder: Reminder) {
  if (pending.delete(reminder)) reminder.send();
}

/** Calls `send` once: from a timer or from `sendDueReminders`, whichever comes first. */
export function scheduleReminder(delayMs: number, send: () => void): void {
  const reminder = { scheduledAt: Date.now(), delayMs, send };
  pending.add(reminder);
  setTimeout(() => fire(reminder), delayMs);
}

/** Android pauses timers in the background, so call this whenever the app gets to run. */
export function sendDueReminders(): void {
  for (const reminder of pending) {
    if (!isRecent(reminder.scheduledAt, reminder.delayMs)) fire(reminder);
  }
}
