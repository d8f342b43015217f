import { type OrderIdListSettings } from '@/app-components/orders/OrderIdListProvider';

/** A popup has no room for more. */
export const orderIdListConfig: OrderIdListSettings = { maxShown: 3, allowExpand: false };

/** Lists of tasks, which scroll. */
export const expandOrderIdListConfig: OrderIdListSettings = { maxShown: 3, allowExpand: true };
