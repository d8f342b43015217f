import { type OrderProduct } from '../Product';
import { type Quest } from '../Quest';
import { type OrderStepParams, type TaskPageParams } from './task';

export type PickingRouteParams = {
  FormPickingProductList: OrderStepParams;
  FormSection: TaskPageParams;
  SelectOrderScreen: TaskPageParams;

  FormPickingProductDetails: TaskPageParams & { product: OrderProduct };
  ModalReportProblem: { quest: Quest; product: OrderProduct };

  BarCode: TaskPageParams & { addProduct?: boolean; isShopperTaskType?: boolean };
  FormProductSearch: OrderStepParams;
  ProductSearch: TaskPageParams;
};
