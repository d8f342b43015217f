import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { type Quest } from '@/model/Quest';
import { syncPresence } from '@/services/checkin/presence';
import { saveTaskStart } from '@/services/checkin/taskStart';
import { useSession } from '@/services/session';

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
    void saveTaskStart(userId, [task]);
    void syncPresence();
    return () => void syncPresence();
  }, [task, isOpen, userId]);
}
