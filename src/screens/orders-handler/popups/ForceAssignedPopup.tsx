/*
 * Announces an order that was assigned to the worker without an offer to accept, and closes itself
 * after a time in which it could be read. The quest comes from the handler's state, and closing or
 * starting it goes through `handler.assignments`. The timer belongs to the mounted popup and not
 * to what is on the screen, so it also runs while the list is out of focus.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { OrderId } from '@/app-components/orders/OrderId';
import { Button } from '@/components/Button';
import { useLatest } from '@/lib/useLatest';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { appState } from '@/platform/lifecycle/appState';
import { onAppEvent } from '@/services/events';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { type OrdersHandlerWithPopups } from '../shared/useOrdersHandler';
import { InvitationCloseButton, ModalInvitation } from './ModalInvitation';
import { OfferDetails } from './OfferDetails';
import { OfferRow } from './OfferRow';

/** If the worker misses the popup, the order is still in the list. */
const AUTO_CLOSE_MS = 10_000;

type Props = { handler: OrdersHandlerWithPopups; isFocused: boolean };

/**
 * The key mounts a new `Assigned` for each quest ID. The effect below does not depend on the
 * quest, so without the key a second order would inherit the time left from the first.
 */
export function ForceAssignedPopup(props: Props) {
  const quest = props.handler.state.forceAssignedQuest;
  return quest ? <Assigned key={quest.id} {...props} quest={quest} /> : null;
}

function Assigned({ handler, isFocused, quest }: Props & { quest: Quest }) {
  const { closeAssigned, startAssigned } = handler.assignments;
  // Lets the timeout call the newest `closeAssigned` although the effect runs once per mount. With
  // the function itself as a dependency, a render that brings a new one would restart the ten
  // seconds.
  const close = useLatest(closeAssigned);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const start = () => {
      clearTimeout(timer);
      timer = setTimeout(onTimeout, AUTO_CLOSE_MS);
    };
    // Some timers run in the background, where nobody reads the popup.
    const onTimeout = () => (appState.current() === 'active' ? close.current() : start());
    // Has to come after `onTimeout` is defined, because `start` reads that constant as soon as it
    // is called.
    start();
    const unsubscribe = onAppEvent('fromBackground', start);
    return () => {
      unsubscribe();
      clearTimeout(timer);
    };
  }, [close]);

  // Stands below the hooks, which React needs to run in the same order on every render. The effect
  // therefore stays active while nothing is drawn.
  if (!isFocused) return null;
  return (
    <ModalInvitation
      customCloseButton={<InvitationCloseButton text={strings.close} onPress={closeAssigned} />}
    >
      <View style={styles.content}>
        <OfferDetails
          quest={quest}
          reward={String(quest.rewardAmount ?? 0)}
          renderOrders={(orders) => (
            <OfferRow label={strings.order_id}>
              <View style={styles.orders}>
                {orders.map((order, position) => (
                  <OrderId key={position} task={order} ignoreExpressColor />
                ))}
              </View>
            </OfferRow>
          )}
        />
        <Button
          text={strings.beginTask}
          backgroundColor={color.brand.primary}
          onPress={() => void startAssigned(quest)}
        />
      </View>
    </ModalInvitation>
  );
}

const styles = StyleSheet.create({
  content: { flexShrink: 1, padding: dims.horizontalSpace, paddingTop: 24, paddingBottom: 8 },
  orders: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
});
