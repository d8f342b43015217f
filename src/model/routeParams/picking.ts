import { type ReactNode } from 'react';
import { type Answers } from '../Form';
import { type OrderProduct } from '../Product';
import { type Quest } from '../Quest';
import {
  type BatchedQuest,
  type OrderStepParams,
  type StepHeaderParams,
  type TaskPageParams,
} from './task';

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
  /** Confirm mode: the answers entered on the product detail. */
  answers?: Answers;
  /** True by default. */
  isShopperTaskType?: boolean;
};

export type ProductSearchParams = CaptureParams & { localSearchOnly?: boolean };

export type PickingListParams = OrderStepParams & {
  /** The tab to open. Takes precedence over a deep link's `tabIndex`. */
  showTab?: 'IN_LIST' | 'NOT_AVAILABLE' | 'IN_CART';
};

export type SelectOrderAction = 'verify' | 'goToPending' | 'goToList';

export type SelectOrderParams = {
  batchedQuests: BatchedQuest[];
  allProducts: OrderProduct[];
  /** `customer` is the order's position in the batch, from 1. */
  onSelectOrder: (customer: number, action: SelectOrderAction) => void;
};

export type PickingRouteParams = {
  FormPickingProductList: PickingListParams;
  FormSection: PickingListParams & { headerRight?: ReactNode };
  SelectOrderScreen: SelectOrderParams;

  FormPickingProductDetails: ProductDetailParams;
  ModalReportProblem: { quest: Quest; product: OrderProduct };

  BarCode: ScannerParams;
  FormProductSearch: ProductSearchParams & StepHeaderParams;
  ProductSearch: ProductSearchParams;
};
