import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { type Quest } from '@/model/Quest';
import { updateUserBusy, updateUserStatus } from '@/services/checkin/presence';
import { isTaskOpen } from '@/services/navigation/taskStack';
import { useSession } from '@/services/session';

let lastReport = Promise.resolve();

/** One after the other: "ready" takes longer, and must not arrive after the next form's "busy". */
function report(send: () => Promise<void>): void {
  lastReport = lastReport.then(send).catch(() => {});
}

/**
 * Reports the worker as busy while the form is open, so that no order is offered that would close it.
 * In the Reservations tab the form outlasts a change of tab, so there it has to be in view.
 */
export function useBusyWhileOpen(task: Quest | undefined, routeName: string): void {
  const { userId } = useSession();
  const isFocused = useIsFocused();
  const isOpen = isFocused || routeName === 'TaskScreen';
  useEffect(() => {
    if (!task || !isOpen) return;
    report(() => updateUserBusy(userId, [task]));
    // A link can have opened another task in place of the form.
    return () => {
      if (!isTaskOpen()) report(() => updateUserStatus(task));
    };
  }, [task, isOpen, userId]);
}
