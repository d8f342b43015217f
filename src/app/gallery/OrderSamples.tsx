/*
 * Puts the popups and waiting views of the order task list on show without a running task list. A
 * stub host feeds the real orders handler hook, and a table of partial handler states says which
 * popup each full-screen sample should display. On opening, the sample applies its state to the
 * handler, and the popups component renders from that handler. The remaining views are plain and
 * take fixed props.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckinButton } from '@/app-components/CheckinButton';
import { QoButton } from '@/app-components/QoButton';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type HandlerState } from '@/screens/orders-handler/handler/context';
import { OrdersHandlerPopups } from '@/screens/orders-handler/shared/OrdersHandlerPopups';
import { PenaltyView } from '@/screens/orders-handler/shared/PenaltyView';
import { type TaskListHost } from '@/screens/orders-handler/shared/types';
import { useOrdersHandler } from '@/screens/orders-handler/shared/useOrdersHandler';
import { WaitingForTasksView } from '@/screens/orders-handler/shared/WaitingForTasksView';
import {
  NoReservationsActiveView,
  WaitingForTasksWithReservationView,
} from '@/screens/reservations/shifts/ShiftWaitingViews';
import { setTopLevelNavigator } from '@/services/navigation/navigation';
import { color } from '@/theme';
import { FullScreenSample } from './FullScreenSample';
import { Sample } from './Sample';

const store = { id: 2, name: 'Roma', address: 'Álvaro Obregón 121' };

/**
 * The hour fills both ends of the delivery window: 20 gives 20:00 to 21:00, and 22 gives 22:00 to
 * 23:00. It is inserted without padding, so values from 10 to 22 keep both ends at two digits and
 * within the same day. `id` also becomes the external order id.
 */
const order = (id: string, hour = 20, type: Quest['type'] = 'SHOPPER'): Quest => ({
  id,
  type,
  status: 'OPEN',
  rewardAmount: 95,
  country: { currencySymbol: '$' },
  brand: { name: 'Solana a domicilio' },
  store: { ...store, retailer: { name: 'Mercado Solana' } },
  pickingAndDelivery: {
    externalOrderId: id,
    deliveryWindowStartTime: `2026-01-15T${hour}:00:00`,
    deliveryWindowEndTime: `2026-01-15T${hour + 1}:00:00`,
  },
});

/**
 * The outer quest comes from `order` with the default hour, so its own window stays 20:00 to 21:00
 * whatever windows the batched quests have.
 */
const batch = (...batchedQuests: Quest[]): Quest => ({
  ...order('BTCH1,a,b'),
  batchedQuests,
});
/**
 * The arrow function matters: passing `order` straight to `map` would hand it the index as `hour`,
 * and '5102' would get a window from 1 to 2.
 */
const five = batch(...['5101', '5102', '5103', '5104', '5105'].map((id) => order(id)));

const done = async () => {};
/**
 * Gives the hook constant answers, so no request or navigation starts from the host. The quest
 * list is empty, and the quests seen in popups come from the state table instead. A new member of
 * TaskListHost needs an answer here too.
 */
const host: TaskListHost = {
  params: () => ({ store, userId: '1', userTypeId: 1 }),
  isFocused: () => true,
  ignoreLocation: () => true,
  needsNoPosition: () => false,
  quests: () => [],
  hasFailed: () => false,
  fetchQuests: done,
  // Resolves to true, unlike `done`, which resolves to nothing.
  refresh: async () => true,
  questActionHandler: done,
  goToBatchForm: () => {},
  setFullScreenLoading: () => {},
  stopLoading: () => {},
  isSplitHybrid: async () => false,
  askDelivery: () => {},
};

/**
 * Pairs a sample name, also used as its key and therefore unique, with the handler fields that
 * bring up the popup. Some entries differ by one field: with `ordersHandlerFallback` the fallback
 * notice is the maintenance one, without it the orders are back. The batch across slots mixes a
 * window at 20:00 with one at 22:00. As module constants, these objects keep their identity
 * between renders, which the effect in `Popups` depends on.
 */
const popups: [string, Partial<HandlerState>][] = [
  ['Invitation', { popupQuest: order('5101') }],
  ['Invitation to a batch', { popupQuest: five }],
  ['Invitation across slots', { popupQuest: batch(order('5101'), order('5102', 22)) }],
  ['Invitation lost', { popupQuest: order('5101'), invitationTimeout: true }],
  ['Assigned batch', { forceAssignedQuest: five }],
  ['Check-in: looking for the position', { checkinStep: 'detecting' }],
  ['Check-in: far from the store', { isFarNoticeShown: true }],
  ['Check-out: sure?', { checkinStep: 'confirmCheckOut' }],
  ['Check-out: orders in progress', { checkinStep: 'ordersInProgress' }],
  ['Check-out: far away', { checkinStep: 'farCheckOut', isFarNoticeShown: true }],
  ['Checked out by the server', { showCheckedOutModal: true }],
  ['Orders in maintenance', { isFallbackNoticeShown: true, ordersHandlerFallback: true }],
  ['Orders are back', { isFallbackNoticeShown: true }],
  ['Orders without asking', { isForceAssignmentsNoticeShown: true }],
];

const summary = { users_checked_in: 4, sent_count: 7, accepted_count: 4 };

/** Popups over a store's task list, and the views that replace it. */
export function OrderSamples() {
  return (
    <>
      {popups.map(([name, state]) => (
        <FullScreenSample key={name} name={name}>
          {(leave) => <Popups state={state} leave={leave} />}
        </FullScreenSample>
      ))}
      <Sample name="WaitingForTasksView">
        <WaitingForTasksView summary={summary} copy={strings.waiting_for_tasks_from} />
      </Sample>
      <Sample name="WaitingForTasksWithReservationView">
        <WaitingForTasksWithReservationView
          storeName={store.name}
          reservationTime="09:00 - 13:00"
        />
      </Sample>
      <Sample name="NoReservationsActiveView">
        <NoReservationsActiveView navigation={{ navigate: () => {} }} />
      </Sample>
      <FullScreenSample name="PenaltyView">
        {() => <PenaltyView maxIgnoredTasks={3} />}
      </FullScreenSample>
      <Sample name="CheckinButton">
        <HeaderSwitch />
      </Sample>
    </>
  );
}

/**
 * Runs the hook inside the opened sample, so the handler is created with that sample rather than
 * once for the whole page.
 */
function Popups({ state, leave }: { state: Partial<HandlerState>; leave: () => void }) {
  const handler = useOrdersHandler(host);
  const { applyLayoutFlags } = handler;
  // The state is applied after the first render, so that render still shows the handler's initial
  // state. A new identity for either dependency applies it again, which would bring back a popup
  // the user had just dismissed.
  useEffect(() => applyLayoutFlags(state), [applyLayoutFlags, state]);
  // Invitations cover the button below. Theirs open the reasons, a screen that the gallery lacks.
  useEffect(() => setTopLevelNavigator({ dispatch: leave }), [leave]);
  // There are two ways out, and both call `leave`: the close button, and any dispatch sent through
  // the top-level navigator set above.
  return (
    <>
      <QoButton label={strings.close} onPress={leave} />
      <OrdersHandlerPopups handler={handler} isFocused />
    </>
  );
}

function HeaderSwitch() {
  // The button is controlled: the handler ignores any argument and flips the value of the current
  // render.
  const [isOn, setOn] = useState(false);
  return (
    <View style={styles.header}>
      <CheckinButton isEnable={isOn} onValueChange={() => setOn(!isOn)} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'flex-end', backgroundColor: color.brand.primary },
});
