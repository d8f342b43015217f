/*
 * Decides from an order's flags and product counts whether its suggestions can be sent, which hint
 * explains a refusal, and how its row looks in the order choice. The functions are pure and return
 * at the first condition that matches, so the order of the checks is part of the rules. Sending
 * and the hint also depend on the time slot; the row does not, so its `verify` action is no
 * promise that sending is allowed.
 */
import { type SelectOrderAction } from '@/model/routeParams/picking';
import { SUBMISSION_FLAGS, type SubmissionFlag } from '@/model/Submission';
import { isAwaitingCustomer } from '../shared/stockoutFlags';

const { STOCKOUTS_REQUESTED, STOCKOUTS_HAS_INITIALIZED, STOCKOUTS_FINISHED, STOCKOUTS_TIMEOUT } =
  SUBMISSION_FLAGS;

/** One order's progress. */
export type OrderProgress = {
  flags: readonly SubmissionFlag[];
  /** Products still in the list. */
  listed: number;
  /** Products with a suggested replacement. */
  suggested: number;
};

/**
 * With 2 suggested and none listed an order can go out in its slot; one product still listed, or
 * an earlier request, blocks it.
 */
export const canSendSuggestions = (
  { flags, listed, suggested }: OrderProgress,
  inSlot: boolean,
): boolean => inSlot && listed === 0 && suggested > 0 && !flags.includes(STOCKOUTS_REQUESTED);

/** The key of the text that explains why the suggestions cannot be sent. */
export function getHint({ flags, listed, suggested }: OrderProgress, inSlot: boolean) {
  // Comes before the slot check, so a finished order does not get the scheduled-time hint once the
  // slot has closed.
  if (flags.includes(STOCKOUTS_FINISHED)) return undefined;
  if (!inSlot) return 'validateReplacementWithScheduledTime';
  if (suggested === 0) return 'youHaveNoProductsToSendSuggestionsForReplacements';
  // Covers just the gap between the request and its start; after that the hint disappears unless
  // products are listed.
  if (flags.includes(STOCKOUTS_REQUESTED) && !flags.includes(STOCKOUTS_HAS_INITIALIZED)) {
    return 'processingTheSuggestionsWeWillConfirmInAFewSeconds';
  }
  return listed > 0 ? 'validateReplacementDisclaimer' : undefined;
}

/**
 * The `const` type parameter keeps each description as its literal key instead of widening it to
 * `string`.
 */
const choice = <const Key extends string>(
  description: Key,
  action: SelectOrderAction,
  icon?: 'chevron' | 'timer' | 'check',
) => ({ description, action, icon });

function choiceByProgress({ flags, listed, suggested }: OrderProgress) {
  if (flags.includes(STOCKOUTS_FINISHED))
    return choice('validatedWithTheCustomer', 'goToPending', 'check');
  // Ranks above the waiting state: a running order with 1 listed product sends the worker to the
  // list.
  if (listed > 0) return choice('withListedProducts', 'goToList');
  if (suggested === 0) return choice('noProductsToValidate', 'goToPending');
  if (isAwaitingCustomer(flags)) return choice('validatingWithTheCustomer', 'goToPending', 'timer');
  return choice('withProductsToValidate', 'verify', 'chevron');
}

/** An order's row in the choice of the customer to message. */
export function getOrderChoice(progress: OrderProgress) {
  // A timeout replaces the text and action but keeps the icon, so a finished order that timed out
  // still shows `check`.
  const row = choiceByProgress(progress);
  return progress.flags.includes(STOCKOUTS_TIMEOUT)
    ? choice('messageClientNotResponseTitle', 'goToPending', row.icon)
    : row;
}
