/*
 * Shows the toasts that chat messages call for. A toast about a customer's message is held back
 * while the worker has that order's chat in front of them, whereas the failure toast appears on
 * whatever screen is open.
 */
import { Toast } from '@/app-components/toast/Toast';
import { strings } from '@/locales';
import { type RouteParams } from '@/model/routeParams';
import { type SubmissionRecord } from '@/model/Submission';
import { getCurrentRoute } from '@/services/navigation/navigation';
import { color } from '@/theme/color';

const VISIBLE_MS = 5000;

/** False while the worker is looking at that order's chat. */
export function showToastMessages(questId: string): boolean {
  const route = getCurrentRoute();
  if (route?.name !== 'ChatScreen') return true;
  return (route.params as RouteParams['ChatScreen'] | undefined)?.quest.id !== questId;
}

export function showChatToast(
  questId: string,
  record: SubmissionRecord | undefined,
  text2: string,
  icon?: string | null,
): void {
  if (!showToastMessages(questId)) return;
  // A record without a position counts as 0 and a negative one is raised to 0, since a negative
  // remainder would index outside the palette. Positions past its end wrap round.
  const position = Math.max(record?.sort ?? 0, 0);
  Toast.show({
    type: 'chat',
    position: 'top',
    visibilityTime: VISIBLE_MS,
    text2,
    props: { color: color.Orders[position % color.Orders.length], icon: icon ?? undefined },
  });
}

export const showStartFailedToast = (): void =>
  Toast.show({
    type: 'error',
    text1: strings.messageSuggestedProductFailedTitle,
    text2: strings.we_couldnt_start_the_conversation_try_again,
  });
