import { type OrderProduct } from '../Product';
import { type Quest } from '../Quest';
import { type OrderStepParams, type TaskPageParams } from './task';

/** Reopens the picking list. `keepStack` skips popping the screens above the batch review. */
export type GoToPickingList = (
  questId?: string,
  showTab?: 'IN_LIST' | 'NOT_AVAILABLE' | 'IN_CART',
  keepStack?: boolean,
) => void;

/** The steps between the batch review and the delivery: summary, review and cashier. */
export type ClosingStepParams = OrderStepParams & { goToPickingList?: GoToPickingList };

export type ReviewSection = {
  title?: string;
  subTitle?: string;
  fontColor?: string;
  data: OrderProduct[];
};

export type PickingReviewRouteParams = {
  FormPickingReviewOrders: OrderStepParams & {
    /** Lists the orders that are being returned to the store, each leading to its evidence. */
    returnToStore?: boolean;
  };
  FormPickingCashier: ClosingStepParams;
  FormPickingCustoms: ClosingStepParams;
  /** Read-only without `batchFlow`. */
  FormOrderSummary: ClosingStepParams;
  FormOrderReview: { sections: ReviewSection[] };

  ProductOrderReviewScreen: TaskPageParams;
  PDFViewer: { url: string | null };
  FormPickingBellvoOrdersList: OrderStepParams;
  CancelGenericScreen: {
    quest: Quest;
    source: string;
    manually?: boolean;
    onNavigateBack?: () => void;
  };
  CancelBellvoScreen: {
    quest: Quest;
    manually?: boolean;
    origin?: string;
    /** After a cancellation, returns to the opener instead of the store's task list. */
    justGoBack?: boolean;
    onNavigateBack?: () => void;
  };
};
