/*
 * Collects at most one signature, then asks for confirmation before the final order goes out.
 * Submitting the form only opens the sheet; confirming it hands over to useReviewStep, which may
 * answer with a notice. The notice's buttons either check again, or close it and lead to the cart,
 * the bottom of the navigation stack or the reservations.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/Loading';
import { strings } from '@/locales';
import { isSignature } from '@/model/Form';
import { endOrder } from '@/services/batch/endOrder';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { PICKING_TABS } from '@/services/picking/pickingLists';
import { color } from '@/theme/color';
import { getPickingSteps } from '../shared/checkoutRules';
import { OrderIds } from '../shared/OrderIds';
import { PickingSteps } from '../shared/PickingSteps';
import { FooterForm } from './FooterForm';
import { ModalFinalOrder } from './ModalFinalOrder';
import { ReviewNotice } from './ReviewNotice';
import { useReviewStep } from './useReviewStep';

/** The store's review of a `DASTIRO_SHOPPER` order, which sends the final order. */
export function PickingCustoms(props: ScreenProps<'FormPickingCustoms'>) {
  const { navigation } = props;
  // goToPickingList may be absent; the notice's cart button then does nothing but close the
  // notice.
  const { quest, schema, batchFlow, goToPickingList } = props.route.params;
  const review = useReviewStep(props);
  // The form's second signature is the customer's.
  const questions = useMemo(
    () => (schema.footer_questions ?? []).filter(isSignature).slice(0, 1),
    [schema],
  );
  // Builds a press handler that closes the notice before it navigates, so the notice is not left
  // open on a screen that may stay in the stack.
  const leave = (navigate: () => void) => () => {
    review.onCloseNotice();
    navigate();
  };

  return (
    <View style={styles.screen}>
      {batchFlow ? <PickingSteps steps={getPickingSteps(quest, 'review')} /> : null}
      <FooterForm
        questId={quest.id}
        questions={questions}
        afterQuestions={<OrderIds quest={quest} />}
        buttonTitle={strings.go_to_checkout}
        onSubmit={review.showFinalOrderModal}
      />
      {review.isSheetShown ? (
        <ModalFinalOrder onConfirm={review.onConfirm} onDismiss={review.onDismissSheet} />
      ) : null}
      {review.notice ? (
        <ReviewNotice
          notice={review.notice}
          isLoading={review.isBusy}
          onPressCheckAgain={review.onPressCheckAgain}
          onPressCart={leave(() => goToPickingList?.(quest.id, PICKING_TABS.IN_CART))}
          onPressOrders={leave(() => navigation.popToTop())}
          onPressReservations={leave(() => {
            // The order is ended before the reservations open; its record then carries the
            // reservation's date as cancelledReservation.
            endOrder(quest);
            navigation.navigate('Reservations');
          })}
        />
      ) : null}
      {review.isBusy ? <Loading /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: color.neutral.x100 } });
