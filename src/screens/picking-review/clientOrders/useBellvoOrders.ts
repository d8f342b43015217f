/*
 * Keeps the batch's orders in step with the server and supplies the list's actions. Orders start
 * from the route's params and are fetched again on focus, on return from the background and on a
 * pull; each result is merged by `withFreshOrders`. A batch of more than one order may also get
 * the welcome notice, which leads into the tour.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useTour } from '@/app-components/tour/useTour';
import { pause } from '@/lib/pause';
import { useStable } from '@/lib/useStable';
import { type BatchedQuest } from '@/model/routeParams/task';
import { SUBMISSION_STEP } from '@/model/Submission';
import { getQuestById } from '@/services/api/graphqlApi';
import { batchOf, schemaOf } from '@/services/batch/orders';
import { onAppEvent } from '@/services/events';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { k, storage } from '@/utils';
import { withFreshOrders } from './clientOrderRules';

const WELCOME_DELAY_MS = 500;

/** Shown once per install; closing it starts the tour. */
function useWelcome(isBatch: boolean) {
  const [isWelcomeShown, setShown] = useState(false);
  const tour = useTour();
  useEffect(() => {
    async function mayBeShowBatchingModal() {
      const key = k.storageKeys.INSTRUCTIONS_BATCHING_BV_SHOWED;
      // A single order returns before the key is touched, so the notice is still due when the
      // first real batch opens.
      if (!isBatch || (await storage.get(key))) return;
      await storage.set(key, 'true');
      await pause(WELCOME_DELAY_MS);
      setShown(true);
    }
    void mayBeShowBatchingModal();
  }, [isBatch]);

  function onPressSeeMore() {
    setShown(false);
    tour.start(WELCOME_DELAY_MS);
  }
  return { isWelcomeShown, onPressSeeMore };
}

export function useBellvoOrders({ navigation, route }: ScreenProps<'FormPickingBellvoOrdersList'>) {
  const [orders, setOrders] = useState(() => batchOf(route.params));
  // Starts as true because the focus effect below begins the first refresh.
  const [isRefreshing, setRefreshing] = useState(true);

  // Both effects depend on `refreshTasks`, so it must keep its identity. If it changed with
  // `orders`, each refresh would set the orders, rerun the focus effect and start another refresh.
  const { refreshTasks } = useStable({
    async refreshTasks() {
      const results = await Promise.all(orders.map(({ id }) => getQuestById({ questId: id })));
      const fresh = results.map(({ data }) => data);
      // Merges into the state at that moment, not into the orders read before the requests.
      setOrders((known) => withFreshOrders(known, fresh));
      setRefreshing(false);
    },
  });
  // The client's app changes the orders while this one is in the background.
  useEffect(() => onAppEvent('fromBackground', () => void refreshTasks()), [refreshTasks]);
  useFocusEffect(
    useCallback(() => {
      const step = SUBMISSION_STEP.PICKING_BELLVO_ORDERS_LIST;
      store.dispatch(actions.SubmissionActions.setCurrentStep(step));
      void refreshTasks();
    }, [refreshTasks]),
  );

  return {
    ...useWelcome(orders.length > 1),
    orders,
    isRefreshing,
    onPullToRefresh() {
      setRefreshing(true);
      void refreshTasks();
    },
    goToEvidence: (quest: BatchedQuest) =>
      navigation.navigate('FormFooter', {
        quest,
        schema: schemaOf(quest, route.params),
        batchedQuests: orders,
        schemas: route.params.schemas,
      }),
    onCancel: (quest: BatchedQuest, manually: boolean) =>
      navigation.navigate('CancelBellvoScreen', {
        quest,
        manually,
        justGoBack: true,
        // Nothing to do on return, as regaining focus already refreshes the list.
        onNavigateBack: () => {},
      }),
  };
}
