/*
 * Holds the state behind the picking list and hands it on as one object. The route's parameters
 * become a task, the store's records become items per order, and the chosen customer narrows these
 * to the items and counts in scope. Focusing the screen fills in missing product states and syncs
 * the stock, while effects report the start of picking.
 */
import {
  DrawerActions,
  type DrawerNavigationState,
  type ParamListBase,
  useFocusEffect,
} from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { useStable } from '@/lib/useStable';
import { type Quest } from '@/model/Quest';
import { useDrawerOrder } from '@/screens/picking-review/shared/useDrawerButton';
import { schemaOf } from '@/services/batch/orders';
import { useBatch } from '@/services/batch/useBatch';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { PICKING_TABS, type PickingTab } from '@/services/picking/pickingLists';
import { selectors, useAppSelector } from '@/store';
import { analyticsTaxonomies, analyticsTrack } from '@/utils';
import { getOrderItems } from './listItems';
import { countItems } from './listRules';
import { reportPickingStarted, updateInitialProductsState } from './pickingStatus';
import { getPickingTask } from './pickingTask';
import { useBatchTour } from './useBatchTour';
import { useQuestUpdateCurrentStep } from './useQuestUpdateCurrentStep';
import { useStockSync } from './useStockSync';

const SOURCE = 'PICKING_SCREEN';

const TAB_EVENTS: Record<PickingTab, string> = {
  IN_LIST: 'view_shopping_list',
  NOT_AVAILABLE: 'view_pending_list',
  IN_CART: 'view_cart_list',
};

export type PickingListState = ReturnType<typeof usePickingList>;

/** The list's scope, tab and items, and what happens when the screen is shown. */
export function usePickingList({ navigation, route }: ScreenProps<'FormPickingProductList'>) {
  const { quest, schema, batchedQuests, schemas, showTab, customParams } = useBatch(route.params);
  const task = useMemo(
    () => getPickingTask({ quest, schema, batchedQuests, schemas }),
    [quest, schema, batchedQuests, schemas],
  );
  const orders = task.batchedQuests;
  const isBatch = orders.length > 1;

  // Read on the first render only: an explicit tab wins, then the tab index, then the shopping
  // list. Later parameter changes do not move the worker.
  const [tab, setTab] = useState<PickingTab>(
    showTab ?? Object.values(PICKING_TABS)[customParams?.tabIndex ?? 0] ?? PICKING_TABS.IN_LIST,
  );
  // By id: the positions change when an order is cancelled.
  const [chosenId, setChosenId] = useState<string>();
  /** 0 is "All"; the orders are counted from 1. */
  const customer = orders.findIndex(({ id }) => id === chosenId) + 1;
  // In a batch "All" gives -1, which finds no order, so the items below fall back to those of all
  // orders. Customer 2 gives position 1. If the chosen order disappears, customer returns to 0.
  const position = isBatch ? customer - 1 : 0;
  const order = orders[position];

  const { doubtfulIds, updateProductsStock } = useStockSync(task);
  // The outer array is new on each run, but getOrderItems is memoised, so the shallow comparison
  // skips renders when no order's items have changed.
  const itemsByOrder = useAppSelector(
    (state) =>
      orders.map((each) =>
        getOrderItems(
          schemaOf(each, task),
          selectors.SubmissionSelector.getSubmission(state, each.id),
          doubtfulIds[each.id],
        ),
      ),
    shallowEqual,
  );
  const allItems = useMemo(() => itemsByOrder.flat(), [itemsByOrder]);
  const items = itemsByOrder[position] ?? allItems;
  const counts = countItems(items);

  // The effects below depend on these functions. If their identity changed with each render, the
  // focus effect would run again and sync the stock each time.
  const handlers = useStable({
    track: (subject: Quest, event: string, properties?: object) =>
      analyticsTaxonomies(subject, event, SOURCE, { tab, ...properties }),

    // For "All", 0, the lookup at -1 yields undefined and clears the choice.
    setCustomer: (next: number) => setChosenId(orders[next - 1]?.id),

    onChangeTab(next: PickingTab) {
      if (next === tab) return;
      setTab(next);
      analyticsTrack(TAB_EVENTS[next], {
        productCount: counts[next],
        brand: quest.brand?.name,
        orderId: quest.pickingAndDelivery?.externalOrderId,
        questId: order?.id ?? null,
      });
    },

    toggleDrawer() {
      const { history } = navigation.getState() as unknown as Partial<
        DrawerNavigationState<ParamListBase>
      >;
      // Read before the toggle, so the summary event is sent only when the drawer is about to
      // open.
      const isOpen = history?.some(({ type }) => type === 'drawer');
      if (!isOpen) analyticsTaxonomies(quest, 'SELECT_VIEW_ORDER_SUMMARY', SOURCE, { tab });
      analyticsTaxonomies(order ?? quest, 'SELECT_HAMBURGER_MENU', SOURCE);
      navigation.dispatch(DrawerActions.toggleDrawer());
    },

    // Can refer to handlers because it runs in an effect, after the constant has been assigned.
    onMount: () => navigation.setParams({ toggleDrawer: handlers.toggleDrawer }),

    onFocus() {
      updateInitialProductsState(task);
      void updateProductsStock();
    },

    announceStart: () => reportPickingStarted(task, navigation),
  });

  const batchTour = useBatchTour(isBatch);
  useFocusEffect(handlers.onFocus);
  useEffect(() => handlers.onMount(), [handlers]);
  // Runs again when the welcome modal opens or closes. The repeat skips orders that already have a
  // local state or a start request under way.
  useEffect(() => handlers.announceStart(), [handlers, batchTour.isInProgress]);
  useQuestUpdateCurrentStep(task, navigation);
  useDrawerOrder(navigation, order?.id);

  return {
    navigation,
    task,
    isBatch,
    batchTour,
    tab,
    setTab,
    onChangeTab: handlers.onChangeTab,
    customer,
    setCustomer: handlers.setCustomer,
    /** The order in scope; undefined while a batch shows all of its orders. */
    order,
    items,
    counts,
    allItems,
    countsByOrder: itemsByOrder.map((orderItems) => countItems(orderItems)),
    track: handlers.track,
  };
}
