import {
  pendingReasons,
  productEventTypes,
  type OrderProduct,
  type ProductEvent,
  type ProductEventReference,
  type ProductEventType,
} from '@/model/Product';
import { createSliceReducer, type Thunk } from './slice';

export type ProductsState = {
  /** Each task's picking events, oldest first, kept until the backend has received them. */
  picking: Record<string, ProductEvent[]>;
  /** The skus on each task's list when the worker opened the scanner to add a product. */
  pickingLists: Record<string, string[]>;
};

type LoggedEvent = ProductEvent & { questId: string };

type Payloads = Record<
  Exclude<ProductEventType, 'PICKING_LIST' | 'PRODUCT_REMOVE_LOG' | 'REPORT_PROBLEM'>,
  LoggedEvent
> & {
  PICKING_LIST: { questId: string; products: string[] };
  PRODUCT_REMOVE_LOG: { questId: string };
};

/** Catalogues send this flag as a string or a boolean. */
const isWeightable = (value: string | boolean | null | undefined) =>
  typeof value === 'string' ? value === 'true' : value;

type ProductUpdate = {
  actionType: ProductEventType;
  questId: string;
  product: Pick<OrderProduct, 'sku' | 'attributes'>;
  quantity: number | string;
  reference?: ProductEventReference;
};

export const ProductActions = {
  productEventTypes,
  pendingReasons,

  updateProduct:
    ({ actionType, questId, product, quantity, reference }: ProductUpdate): Thunk =>
    (dispatch) => {
      const payload: LoggedEvent = {
        questId,
        sku: product.sku,
        quantity: String(quantity),
        unit: product.attributes?.units,
        weightable: isWeightable(product.attributes?.weightable),
        department: product.attributes?.department,
        event: actionType,
        reference,
        logged_at: new Date().toISOString(),
      };
      dispatch({ type: actionType, payload });
    },

  createPickingList:
    (type: ProductEventType, products: string[], questId: string): Thunk =>
    (dispatch) => {
      dispatch({ type, payload: { questId, products } });
    },

  removeLog:
    (questId: string): Thunk =>
    (dispatch) => {
      dispatch({ type: productEventTypes.REMOVE_LOG, payload: { questId } });
    },
};

function log(state: ProductsState, { questId, ...event }: LoggedEvent): ProductsState {
  const events = [...(state.picking[questId] ?? []), event];
  return { ...state, picking: { ...state.picking, [questId]: events } };
}

export const ProductReducer = createSliceReducer<ProductsState, Payloads>(
  { picking: {}, pickingLists: {} },
  {
    PRODUCT_FOUND: log,
    QUANTITY_INCREASED: log,
    QUANTITY_DECREASED: log,
    REPLACED: log,
    SUGGESTED: log,
    ADDED: log,
    REMOVED: log,
    PENDING: log,
    RELATED: log,
    RESTORED: log,
    PICKING_LIST: (state, { questId, products }) => ({
      ...state,
      pickingLists: { ...state.pickingLists, [questId]: products },
    }),
    PRODUCT_REMOVE_LOG: (state, { questId }) => {
      if (!(questId in state.picking || questId in state.pickingLists)) return state;
      const { [questId]: _log, ...picking } = state.picking;
      const { [questId]: _list, ...pickingLists } = state.pickingLists;
      return { ...state, picking, pickingLists };
    },
  },
);
