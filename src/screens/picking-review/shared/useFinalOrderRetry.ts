import { useExclusive } from '@/lib/useExclusive';
import { type Quest } from '@/model/Quest';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { isFinalOrderLost, resendFinalOrder } from './finalOrderRequest';

/**
 * Repeats lost final orders before the delivery starts, so that they are not overtaken by it. Whatever
 * their outcome, `startDelivery` then runs, unless the worker has left the screen.
 */
export function useFinalOrderRetry(navigation: ScreenNavigation) {
  const { isBusy, runExclusive } = useExclusive();

  function afterFinalOrders(orders: readonly Quest[], startDelivery: () => void): void {
    if (!orders.some(isFinalOrderLost)) return startDelivery();
    void runExclusive(async () => {
      await Promise.all(orders.map(resendFinalOrder));
      if (navigation.isFocused()) startDelivery();
    });
  }

  return { isResending: isBusy, afterFinalOrders };
}
