import { type Quest } from '../Quest';
import { type OrderStepParams, type TaskPageParams } from './task';

export type PickingReviewRouteParams = {
  FormPickingReviewOrders: OrderStepParams;
  FormPickingCashier: OrderStepParams;
  FormPickingCustoms: OrderStepParams;
  FormOrderSummary: TaskPageParams;
  FormOrderReview: TaskPageParams;

  ProductOrderReviewScreen: TaskPageParams;
  PDFViewer: undefined;
  FormPickingBellvoOrdersList: OrderStepParams;
  CancelGenericScreen: { quest: Quest; source: string; onNavigateBack?: () => void };
  CancelBellvoScreen: {
    quest: Quest;
    manually?: boolean;
    origin?: string;
    onNavigateBack?: () => void;
  };
};
