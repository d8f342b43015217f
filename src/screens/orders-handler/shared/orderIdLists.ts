import { type OrderIdListSettings } from '@/app-components/orders/OrderIdListProvider';

/** For popups, which have no room to expand. */
export const orderIdListConfig: OrderIdListSettings = { maxShown: 3, allowExpand: false };

/** For scrolling task lists. */
export const expandOrderIdListConfig: OrderIdListSettings = { maxShown: 3, allowExpand: true };
