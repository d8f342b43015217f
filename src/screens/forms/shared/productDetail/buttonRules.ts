/*
 * Decides which buttons a product's bar shows and which entries its options sheet offers. Both
 * decisions are pure functions that branch on the tab the product was opened from; the bar of an
 * unavailable product also depends on the entered quantity and on how far a replacement has got.
 * They return keys, not labels or handlers, so the caller has to map these to text and actions.
 */
import { type OrderProduct, PRODUCT_REPLACEMENT_STATES } from '@/model/Product';
import { PRODUCT_STATE } from '@/model/Submission';
import { PICKING_TABS, type PickingTab } from '@/services/picking/pickingLists';

export type ButtonContext = {
  tabFrom: PickingTab | undefined;
  product: OrderProduct;
  quantity: number;
  isActiveStockoutReplacement: boolean;
};

export type BarButton =
  | 'addToCart'
  | 'addReplacementToCart'
  | 'update'
  | 'replace'
  | 'addReplacement'
  | 'saveToValidate'
  | 'moreOptions'
  | 'addWithoutValidating'
  | 'cancelReplacement'
  | 'removeReplacement';

/**
 * Without a primary the bar has only its secondary button.
 */
type Bar = { primary?: BarButton; isDisabled?: boolean; secondary: BarButton };

function getPendingBar({ product, quantity }: ButtonContext): Bar {
  const { CUSTOMER_REJECTED, CUSTOMER_WAITING_FOR_RESPONSE } = PRODUCT_REPLACEMENT_STATES;
  const isSuggested = product.state === PRODUCT_STATE.SUGGESTED;
  const secondary = isSuggested ? 'removeReplacement' : 'moreOptions';
  // Tested before the quantity, so a rejected replacement has no primary button whatever amount is
  // entered.
  if (product.replacementState === CUSTOMER_REJECTED) return { secondary };
  // A replacement for the suggestion would leave the order line pending for good.
  if (quantity <= 0) return isSuggested ? { secondary } : { primary: 'replace', secondary };
  return {
    primary: product.replacingTo ? 'addReplacementToCart' : 'addToCart',
    isDisabled: product.replacementState === CUSTOMER_WAITING_FOR_RESPONSE,
    secondary,
  };
}

export function getBar(context: ButtonContext): Bar {
  switch (context.tabFrom) {
    case PICKING_TABS.IN_LIST:
      return { primary: 'addToCart', secondary: 'moreOptions' };
    case PICKING_TABS.IN_CART:
      return { primary: 'update', secondary: 'moreOptions' };
    case PICKING_TABS.NOT_AVAILABLE:
      return getPendingBar(context);
    // Any other tab, or none, is treated as choosing a replacement. Sending it for validation
    // takes both an active negotiation and a line in replacingTo; if either is missing, the bar
    // offers to add it directly.
    default:
      return context.isActiveStockoutReplacement && context.product.replacingTo
        ? { primary: 'saveToValidate', secondary: 'addWithoutValidating' }
        : { primary: 'addReplacement', secondary: 'cancelReplacement' };
  }
}

export type SheetOption = 'replace' | 'move' | 'moveDisabled' | 'delete' | 'call';

export function getSheetOptions(tabFrom: PickingTab | undefined, quantity: number): SheetOption[] {
  switch (tabFrom) {
    case PICKING_TABS.IN_LIST:
      return ['replace', 'move', 'delete'];
    case PICKING_TABS.IN_CART:
      return ['move'];
    case PICKING_TABS.NOT_AVAILABLE:
      return quantity > 0 ? ['replace', 'moveDisabled', 'delete'] : ['call', 'delete'];
    default:
      return [];
  }
}
