import { type OrderProduct } from '../Product';
import { type Quest } from '../Quest';
import { type OrderStepParams, type StepHeaderParams, type TaskPageParams } from './task';

export type ProductDetailParams = Pick<TaskPageParams, 'quest' | 'schema'> & {
  product: OrderProduct;
  /** The order line that `product` replaces, or would replace. */
  originalProduct?: OrderProduct;
  /** The picking tab that the product was opened from; absent for a candidate replacement. */
  tabFrom?: 'IN_LIST' | 'NOT_AVAILABLE' | 'IN_CART';
  /** Called once the product is stored. */
  onGoBack?: () => void;
  /** Set by the picking list: the product may stand for order lines through its alternate codes. */
  checkIfReplacement?: boolean;
  scanned?: boolean | null;
  /** The candidate replacement came from the scanner. */
  barcode?: boolean;
};

/** What the scanner hands on to the search. */
type CaptureParams = Pick<TaskPageParams, 'quest' | 'schema'> & {
  /** Add mode: any product may go into the cart. */
  addProduct?: boolean;
  /** Replace mode: the line being replaced, and its id. */
  currentProduct?: OrderProduct;
  parentId?: string;
};

export type ScannerParams = CaptureParams & {
  /** Confirm mode: the product whose code must be scanned. */
  productToConfirm?: OrderProduct;
  /** The quantity entered on the product detail. */
  quantity?: number;
  /** True by default. */
  isShopperTaskType?: boolean;
};

export type ProductSearchParams = CaptureParams & { localSearchOnly?: boolean };

export type PickingRouteParams = {
  FormPickingProductList: OrderStepParams;
  FormSection: TaskPageParams;
  SelectOrderScreen: TaskPageParams;

  FormPickingProductDetails: ProductDetailParams;
  ModalReportProblem: { quest: Quest; product: OrderProduct };

  BarCode: ScannerParams;
  FormProductSearch: ProductSearchParams & StepHeaderParams;
  ProductSearch: ProductSearchParams;
};
