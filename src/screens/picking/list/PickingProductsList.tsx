/*
 * Puts the picking screen together from hooks and views. `usePickingList` turns the route props
 * into one `list` object, which the hooks for product actions, additions, review and suggestions
 * all take, so they work on the same tab, customer and items. Their results decide which buttons
 * the action bar offers and which dialogs lie over the tabs. The component itself holds only the
 * refs that the batch tour needs.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { ModalBottomV2 } from '@/components/modals/ModalBottomV2';
import { strings } from '@/locales';
import { type Quest, QUEST_TYPES, TYPES_WITH_STOCK } from '@/model/Quest';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { PICKING_TABS } from '@/services/picking/pickingLists';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { k } from '@/utils';
import { PendingMessagesWarning } from '../shared/PendingMessagesWarning';
import { StockoutsTimer } from '../shared/StockoutsTimer';
import { SuggestionArea } from '../stockouts/SuggestionArea';
import { useSuggestions } from '../stockouts/useSuggestions';
import { BatchTourGuide } from './BatchTourGuide';
import { CustomerScroll } from './CustomerScroll';
import { countItems } from './listRules';
import { ModalChooseOrder } from './ModalChooseOrder';
import {
  ModalParallelOrders,
  ModalTourBatching,
  ModalUpselling,
  ModalVerifyReplacements,
} from './notices';
import { PickingTabs } from './PickingTabs';
import { TabScene } from './TabScene';
import { useAddProduct } from './useAddProduct';
import { usePickingList } from './usePickingList';
import { usePreloadedScreens } from './usePreloadedScreens';
import { useProductActions } from './useProductActions';
import { useReviewGate } from './useReviewGate';

const { color, space } = tokens.qo;

/**
 * Both conditions must hold for the scan label. The id is turned into a string before the
 * comparison, and a quest without a brand gets the ordinary label.
 */
const addButtonLabel = ({ type, brand }: Quest) =>
  type === QUEST_TYPES.PICKING_DELIVERY_SHOPPER && String(brand?.id) === k.brands.TULO_PERU
    ? strings.scan_product
    : strings.add_product;

/** The products of an order or a batch in three tabs: to pick, pending and in the cart. */
export function PickingProductsList(props: ScreenProps<'FormPickingProductList'>) {
  const list = usePickingList(props);
  const { task, tab, order, counts, batchTour } = list;
  const { quest, batchedQuests } = task;
  // These handlers reach memoised cards in `TabScene`, where a new object identity rebuilds the
  // sections.
  const productActions = useProductActions(list);
  const addition = useAddProduct(list);
  const review = useReviewGate(list);
  const suggestions = useSuggestions(list);
  usePreloadedScreens();

  // Each ref goes both to the view it marks and to `BatchTourGuide`, which is how the tour finds
  // its targets.
  const chipRow = useRef<View>(null);
  const customerChips = useRef<View>(null);
  const firstDot = useRef<View>(null);
  const actionArea = useRef<View>(null);

  // Active suggestions take over the bar on the pending tab only, so review and add aren't offered
  // there. `suggestions` is spread whole, which makes the fields of its hook double as props of
  // `SuggestionArea`.
  const buttons =
    tab === PICKING_TABS.NOT_AVAILABLE && suggestions.isActive ? (
      <SuggestionArea {...suggestions} hasTooltip={batchTour.isDone} />
    ) : (
      <>
        <QoButton
          label={strings.go_to_review}
          disabled={!review.isOpen}
          onPress={review.onPressReview}
          containerStyle={styles.button}
          testID={testids.pickingList.goToReview}
        />
        {quest.meta?.brand?.allowAddProducts ? (
          <QoButton
            type="text"
            label={addButtonLabel(quest)}
            onPress={addition.onPressAdd}
            testID={testids.pickingList.addProduct}
          />
        ) : null}
      </>
    );

  // The chips show counts for the open tab: one from each order, and one from all items whatever
  // customer is chosen. Keying a scene by customer remounts it on a change, so neither scroll
  // position nor deferred items carry over. During a swipe several scenes are mounted, so only the
  // selected one gets `firstDot`; otherwise they would compete for the same ref. The buttons are
  // left out while an order is being chosen, but the timer stays. The position that the sheet
  // returns refers to `batchedQuests`, so the two must keep the same order.
  return (
    <View style={styles.screen}>
      <PickingTabs
        tab={tab}
        counts={counts}
        onChangeTab={list.onChangeTab}
        belowTabBar={
          <CustomerScroll
            orders={batchedQuests}
            counts={list.countsByOrder.map((orderCounts) => orderCounts[tab])}
            allCount={countItems(list.allItems)[tab]}
            currentCustomer={list.customer}
            onCustomerChange={list.setCustomer}
            rowRef={chipRow}
            customersRef={customerChips}
          />
        }
        renderTab={(sceneTab) => (
          <TabScene
            key={list.customer}
            tab={sceneTab}
            items={list.items}
            hasSuggestions={suggestions.isActive}
            showsStock={TYPES_WITH_STOCK.includes(quest.type)}
            actions={productActions}
            firstDotRef={sceneTab === tab ? firstDot : undefined}
          />
        )}
      />
      <ActionBar ref={actionArea} style={styles.actions}>
        <StockoutsTimer questId={order?.id} color={order?.color} totalProducts={counts.suggested} />
        {addition.dialog === 'chooseOrder' ? null : buttons}
      </ActionBar>

      <BatchTourGuide
        haveCalled={batchTour.isDone}
        views={{ chipRow, customerChips, firstDot, actionArea }}
      />
      {batchTour.isInProgress ? <ModalTourBatching onConfirmAction={batchTour.start} /> : null}
      {review.isSplitNoticeShown ? (
        <ModalParallelOrders onConfirmAction={review.onCloseSplitNotice} />
      ) : null}
      {addition.dialog === 'notice' ? (
        <ModalUpselling onConfirmAction={addition.onContinue} />
      ) : null}
      {addition.dialog === 'chooseOrder' ? (
        <ModalChooseOrder orders={batchedQuests} onModalDismiss={addition.onChooseOrder} />
      ) : null}
      {suggestions.isConfirming ? (
        <ModalVerifyReplacements
          currentProductCount={counts.suggested}
          totalProductCount={counts.NOT_AVAILABLE}
          onConfirm={suggestions.onConfirm}
          onClose={suggestions.onCancel}
        />
      ) : null}
      <ModalBottomV2 show={review.isUnreadWarningShown} onClose={review.onCloseUnreadWarning}>
        <PendingMessagesWarning onClose={review.onCloseUnreadWarning} />
      </ModalBottomV2>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  actions: {
    gap: space.x2,
    paddingVertical: space.x3,
    paddingHorizontal: space.x4,
    borderTopWidth: 1,
    borderColor: color.neutral.x300,
  },
  button: { alignSelf: 'stretch' },
});
