import { type TextKey } from '@/locales';
import { type FormQuestion, type FormSchema, isSignature, RESPONSE_TYPES } from '@/model/Form';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { isPickupOrder } from '@/services/quests/questRules';

/** The brand's settings for the checkout. */
export function getCheckoutSettings({ meta, type }: Quest) {
  const { vtex, anyCashier, pinAtCashierSettings } = meta?.brand ?? {};
  const { pinAtCashier, maxPinAtCashierAllow } = pinAtCashierSettings || {};
  const hasReviewStep = type === QUEST_TYPES.DASTIRO_SHOPPER;
  return {
    isVtex: Boolean(vtex),
    /** The worker types the number of the cash register. */
    isAnyCashier: Boolean(anyCashier),
    hasPin: pinAtCashier === true,
    /** The number of wrong PINs at which the task is cancelled. After the review it is charged. */
    maxWrongPins: (!hasReviewStep && Number(maxPinAtCashierAllow)) || Infinity,
    hasReviewStep,
  };
}

/**
 * The footer questions before the first signature. A pickup order never reaches the footer, so its
 * hidden inputs are filled here.
 */
export function getCashierQuestions(schema: FormSchema, quest: Quest): FormQuestion[] {
  const footer = schema.footer_questions ?? [];
  const signatureAt = footer.findIndex(isSignature);
  if (signatureAt < 0) return footer;
  return footer.filter(
    ({ response_type }, position) =>
      position < signatureAt ||
      (isPickupOrder(quest) && response_type === RESPONSE_TYPES.HIDDEN_INPUT),
  );
}

export type PickingStep = { title: TextKey; done: boolean; focus: boolean };

/** The step bar of the summary, the review step or the cashier. */
export function getPickingSteps(quest: Quest, at: 'summary' | 'review' | 'cashier'): PickingStep[] {
  const { hasPin, isAnyCashier, hasReviewStep } = getCheckoutSettings(quest);
  const isAtCashier = at === 'cashier';
  const cashierStep = (title: TextKey, applies: boolean) =>
    applies && at !== 'review' ? [{ title, done: false, focus: isAtCashier }] : [];
  return [
    { title: 'picking', done: true, focus: at === 'summary' },
    ...cashierStep('validate', hasPin),
    ...cashierStep('select_cashier', isAnyCashier),
    ...(hasReviewStep
      ? [{ title: 'review' as const, done: isAtCashier, focus: at === 'review' }]
      : []),
    { title: 'cashier', done: false, focus: false },
  ];
}
