import { useEffect } from 'react';
import { useLatest } from '@/lib/useLatest';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type TaskPageParams } from '@/model/routeParams/task';
import { showBlockingAlert } from '@/services/device/alerts';
import { useFetchQuorviForm } from '@/services/hooks/requestHooks';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';

const PROBLEM_FORM_CORRELATIVE = 3;

/** The form with the reasons for a failed delivery and its evidence; undefined while loading. */
export function useProblemForm(quest: Quest, onFailureDismissed: () => void) {
  const correlative = PROBLEM_FORM_CORRELATIVE;
  const [form, , isLoaded, , error] = useFetchQuorviForm({ quest, correlative });
  const latestOnDismissed = useLatest(onFailureDismissed);
  useEffect(() => {
    if (!error) return;
    showBlockingAlert(strings.errorTitle, error.statusText, () => latestOnDismissed.current());
  }, [error, latestOnDismissed]);
  return isLoaded ? form : undefined;
}

/** Leaves out `onNavigateBack`, so that a summary on the stack keeps its own. */
export function problemParamsOf(params: TaskPageParams): TaskPageParams {
  const { schema, quest, batchedQuests, schemas, batchFlow } = params;
  return { schema, quest, batchedQuests, schemas, batchFlow };
}

/** Leaves a page whose report was accepted. It can be under the chat by then, and must not stay. */
export function leaveInView(navigation: ScreenNavigation, leave: () => void): void {
  if (navigation.isFocused()) return leave();
  const stop = navigation.addListener('focus', () => {
    stop();
    leave();
  });
}

export function markAsReturning({ id, pickingAndDelivery }: Quest): void {
  store.dispatch(SubmissionActions.setDelivered(false, id));
  store.dispatch(SubmissionActions.setIsReady(true, id));
  const dropOff = pickingAndDelivery?.dropOffLocation;
  if (dropOff) store.dispatch(SubmissionActions.setDropOffLocation(dropOff, id));
}
