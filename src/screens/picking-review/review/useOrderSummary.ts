/*
 * Supplies the order summary screen with its lists, its audit and its button handlers. The order's
 * record is read from the store and turned into a summary, from which both the audit and the
 * analytics totals follow. The handlers pass the same order parameters on to the next screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useAppSelector } from '@/store/hooks';
import { selectors } from '@/store/storeIndex';
import { analyticsTaxonomies } from '@/utils';
import { getCheckoutSettings } from '../shared/checkoutRules';
import { getAudit, getTaskSummary, type OrderSummary } from './summaryRules';

export function useOrderSummary({ navigation, route }: ScreenProps<'FormOrderSummary'>) {
  const { quest, schema, batchFlow, batchedQuests, schemas, goToPickingList } = route.params;
  const record = useAppSelector((state) =>
    selectors.SubmissionSelector.getSubmission(state, quest.id),
  );
  const { productAnswers, productState, additionalProducts } = record ?? {};
  // Depends on three fields and not on the whole record, so another change to the record keeps the
  // same summary object. The dismissal below compares by identity and would be lost if the summary
  // were rebuilt on each render.
  const summary = useMemo(
    () => getTaskSummary(quest, schema, { productAnswers, productState, additionalProducts }),
    [additionalProducts, productAnswers, productState, quest, schema],
  );

  // A dismissed audit comes back when the order changes.
  const [dismissed, setDismissed] = useState<OrderSummary>();
  // The audit is held back while another screen has the focus or the order has no record. Nothing
  // is dismissed at first, so undefined differs from the summary and the audit can show.
  const isAuditDue = useIsFocused() && record !== undefined && dismissed !== summary;

  // The substitutes are the modified lines, which include those picked in another quantity than
  // ordered.
  const track = (event: string) =>
    analyticsTaxonomies(quest, event, 'ORDER_SUMMARY_SCREEN', {
      totalFoundProducts: summary.found.length,
      totalSubstituteProducts: summary.modified.length,
      totalProductsAddedDuringTheOrder: summary.added.length,
      totalProductsRemoved: summary.deleted.length,
    });
  const order = { quest, schema, batchedQuests, schemas };

  return {
    summary,
    audit: isAuditDue ? getAudit(quest, schema, summary) : undefined,
    upsellingPaymentMethod: record?.upsellingPaymentMethod,
    onDismissAudit: () => setDismissed(summary),
    // Dismisses first, so the audit does not show again on return unless the order has changed.
    // Without goToPickingList the press only closes it.
    onPressAuditProducts() {
      setDismissed(summary);
      goToPickingList?.(quest.id);
    },
    onPressDetails() {
      track('SELECT_GO_TO_PRODUCT_LIST');
      navigation.navigate('ProductOrderReviewScreen', order);
    },
    // Once the screen is replaced it loses focus, so a second tap neither logs the event nor
    // navigates again.
    onPressNext() {
      if (!navigation.isFocused()) return;
      track('SELECT_GO_TO_REVIEW');
      // Replacing takes the summary off the stack, so going back from the next screen does not
      // land here.
      navigation.replace(
        getCheckoutSettings(quest).hasReviewStep ? 'FormPickingCustoms' : 'FormPickingCashier',
        { ...order, batchFlow, goToPickingList, ignorePopToTop: true },
      );
    },
  };
}
