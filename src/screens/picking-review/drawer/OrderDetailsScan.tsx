/*
 * Fills the drawer with the details and actions of one order. On steps that show a whole batch it
 * first settles which order is meant, then puts that order and its schema in place of those in the
 * params. Details, buttons and handlers all derive from this one result, so they cannot refer to
 * different orders. The step behind the drawer decides whether there is a choice at all.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OrderChip } from '@/app-components/orders/OrderChip';
import { ShopperMenu } from '@/app-components/orders/ShopperMenu';
import { appFonts } from '@/app-components/tasks/fonts';
import { PageView } from '@/components/container/PageView';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type OrderStepParams } from '@/model/routeParams/task';
import { customerNameOf } from '@/screens/delivery/shared/orderRules';
import { schemaOf } from '@/services/batch/orders';
import { useBatch } from '@/services/batch/useBatch';
import { useAppSelector } from '@/store/hooks';
import { selectors } from '@/store/storeIndex';
import { color } from '@/theme/color';
import { rem } from '@/theme/rem';
import { analyticsTaxonomies, k } from '@/utils';
import { getMenuButtons, getOrderDetails } from './drawerRules';
import { type DrawerNavigation, useDrawerActions } from './useDrawerActions';

/** These steps show a whole batch, so the drawer asks which order is meant. */
const BATCH_ROUTES = ['FormPickingProductList', 'FormDeliveryPickupOrder', 'FormDeliverySummary'];

export type OrderDetailsScanProps = {
  inFlowType?: 'PICKING' | 'DELIVERY';
  navigation: DrawerNavigation;
  /** The step behind the drawer. */
  step: string;
  params: OrderStepParams;
  isOpen: boolean;
};

/** The order drawer's content: the order's details and the task's side actions. */
export function OrderDetailsScan(props: OrderDetailsScanProps) {
  const { inFlowType = 'PICKING', navigation, step, isOpen } = props;
  const params = useBatch(props.params);
  // The reset below runs during rendering, so it needs the check on `chosenId`: without it, a
  // closed drawer would set state on every render and never settle.
  const [chosenId, setChosenId] = useState<string>();
  // The choice is for one opening. Reset on closing, since a swipe shows the panel before it opens.
  if (!isOpen && chosenId) setChosenId(undefined);
  // Empty on any other step, which leaves `chosen` undefined and the params as they are.
  const orders = (BATCH_ROUTES.includes(step) && params.batchedQuests) || [];
  const find = (orderId: string | undefined) => orders.find(({ id }) => id === orderId);
  // The worker's tap wins, then the order the step is showing, then the first. With orders A, B
  // and C and B on show, the drawer opens on B, a tap on C switches to C, and closing returns it
  // to B. An id that is not in the batch falls through to the next choice.
  const chosen = find(chosenId) ?? find(params.shownOrderId) ?? orders[0];
  const shown = chosen ? { ...params, quest: chosen, schema: schemaOf(chosen, params) } : params;
  const { quest } = shown;
  const record = useAppSelector((state) =>
    selectors.SubmissionSelector.getSubmission(state, quest.id),
  );
  const handlers = useDrawerActions(navigation, shown);

  // With fewer than two orders this is `false`, which React renders as nothing.
  const chooser = orders.length > 1 && (
    <View style={styles.chooser}>
      <QoText type="subtitle1" color={color.neutral.x700}>
        {strings.select_order}
      </QoText>
      {orders.map((order) => (
        <OrderChip
          key={order.id}
          title={customerNameOf(order)}
          height={40}
          backgroundColor={inFlowType === 'DELIVERY' ? color.informative.x500 : order.color}
          selected={order === chosen}
          onPress={() => {
            setChosenId(order.id);
            analyticsTaxonomies(order, 'SELECT_VIEW_ORDER_SUMMARY', 'ORDER_DETAILS');
          }}
        />
      ))}
    </View>
  );

  return (
    <PageView style={styles.fill}>
      <ShopperMenu
        {...appFonts}
        {...getOrderDetails(quest, record)}
        {...getMenuButtons(quest, record)}
        {...handlers}
        header={chooser}
        cartaPorteLabel={strings.check_carta_porte}
        helCenterTitle={strings.do_you_have_issues}
        helCenterCTA={strings.help_center}
        appVersion={`Quorvi ${new Date().getFullYear()}, ${k.device.APP_VERSION}`}
        containerStyle={styles.fill}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, height: '100%' },
  chooser: { gap: rem(8), padding: rem(16), borderBottomWidth: 1, borderColor: color.neutral.x300 },
});
