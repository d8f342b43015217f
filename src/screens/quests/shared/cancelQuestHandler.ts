/*
 * Shows an alert and hands the matching action to the callback only if the worker confirms; the
 * other button has no handler, so backing out reports nothing.
 */
import { strings } from '@/locales';
import { type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';

/** Asks for confirmation before releasing a task. */
export function cancelQuestHandler(
  { type, status, brand }: Quest,
  onConfirm: (action: 'CANCEL_RESERVATION' | 'ABORT') => void,
): void {
  // Any status other than RESERVED counts as an abort.
  const action = status === QUEST_STATUS.RESERVED ? 'CANCEL_RESERVATION' : 'ABORT';
  showAlert(
    type === QUEST_TYPES.DELIVERY_SHOPPER
      ? strings.cancel_task_title
      : strings.cancel_reservation_title,
    `${strings.cancel_reservation_message}${brand?.name ?? ''}`,
    [
      { text: strings.yes_cancel, style: 'destructive', onPress: () => onConfirm(action) },
      { text: strings.no_back, style: 'cancel' },
    ],
  );
}
