import { type Answers, type FormSchema, RESPONSE_TYPES } from '@/model/Form';
import {
  type OrderProduct,
  type ProductEvent,
  type ProductEventReference,
  type ProductEventType,
  productEventTypes,
} from '@/model/Product';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { type ProductDetailParams } from '@/model/routeParams/picking';
import { PRODUCT_STATE, SUBMISSION_FLAGS, type SubmissionRecord } from '@/model/Submission';
import { getPickedQuantity, getQuantityQuestionId } from '@/screens/picking/shared/orderProducts';
import { k } from '@/services/config';
import { validateBooleanString } from '@/services/format/formatters';

type Progress = SubmissionRecord | undefined;

export type UpsellingChannel = 'CHAT' | 'CALL' | 'NOT_VALIDATED';

const SCALE_STORE_NUMBER = '147';

export const isWeighed = ({ attributes }: OrderProduct): boolean =>
  Boolean(validateBooleanString(attributes?.weightable));

/** A related product also counts when the line that it stands for is in the cart. */
export const isInCart = ({ id, relatingTo }: OrderProduct, record: Progress): boolean =>
  [id, relatingTo].some((key) => key && record?.productState[key] === PRODUCT_STATE.IN_CART);

export const hasStockoutSuggestions = ({ meta }: Quest): boolean =>
  Boolean(meta?.brand?.cesSettings && meta.brand.cesSettings.stockoutActive);

/** Replacements are proposed to the customer first, until that conversation has ended. */
export const isNegotiatingStockouts = (quest: Quest, record: Progress): boolean =>
  hasStockoutSuggestions(quest) && !record?.flags.includes(SUBMISSION_FLAGS.STOCKOUTS_FINISHED);

export const hasScale = ({ store }: Quest): boolean =>
  String(store?.storeNumber) === SCALE_STORE_NUMBER;

/** These retailers label weighed products at the counter, so there is a code to scan. */
function scansWeighedProducts({ type, brand }: Quest): boolean {
  if (type === QUEST_TYPES.DASTIRO_SHOPPER) return true;
  const brands: string[] = [k.brands.TULO_PERU, k.brands.VADELI];
  return type === QUEST_TYPES.PICKING_DELIVERY_SHOPPER && brands.includes(String(brand?.id));
}

export function getStepper(quest: Quest, product: OrderProduct) {
  const isFractional = product.attributes?.units === 'KGM' || Boolean(product.alternative_quantity);
  const fraction = quest.type === QUEST_TYPES.PERLANU_SHOPPER ? 0.5 : 0.1;
  return {
    step: isFractional ? fraction : 1,
    decimals: String(quest.brand?.id) === k.brands.TULO_PERU ? 3 : 2,
  };
}

/** Digits 8 to 12 of a prepacked product's code are its weight in grams. */
const PREPACKED_CODE = /^2\d{6}(\d{5})\d$/;

function getBaseQuantity({ quest, schema, product }: ProductDetailParams): number {
  const canHaveWeight =
    quest.type === QUEST_TYPES.PICKING_DELIVERY_SHOPPER &&
    schema.questions?.[0]?.response_type === RESPONSE_TYPES.PICKING_INPUT &&
    isWeighed(product);
  const grams = canHaveWeight ? Number(PREPACKED_CODE.exec(product.sku ?? '')?.[1] ?? 0) : 0;
  return grams / 1000 || product.quantity || 0;
}

/** Undefined leaves the quantity unanswered, or as stored. */
export function getStartingQuantity(
  params: ProductDetailParams,
  record: Progress,
): number | undefined {
  const { schema, product, originalProduct } = params;
  if (originalProduct && !originalProduct.relatingTo && !product.relatingTo) {
    // A weight does not carry over to a replacement that is counted in pieces.
    const changesUnit = isWeighed(originalProduct) && !isWeighed(product);
    return changesUnit ? (product.inCartQuantity ?? 1) : (product.quantity ?? undefined);
  }
  const base = getBaseQuantity(params);
  if (!base) return undefined;
  const stored = getPickedQuantity(record?.productAnswers[product.id], schema);
  const quantity = stored !== undefined && stored >= 0 ? stored : base;
  return quantity === 0 && product.scanned && !isInCart(product, record) ? 1 : quantity;
}

export function withQuantity(answers: Answers, schema: FormSchema, quantity?: number): Answers {
  const id = getQuantityQuestionId(schema);
  return id === undefined || quantity === undefined ? answers : { ...answers, [id]: quantity };
}

/**
 * Only a product without a state is held back: an order line may be picked short. The quantity of an
 * added product or a replacement is only where its stepper starts.
 */
export function isShort(product: OrderProduct, quantity: number, record: Progress): boolean {
  const { id, isNewProduct, replacingTo } = product;
  const ordered = isNewProduct || replacingTo ? 0 : (product.quantity ?? 0);
  return !record?.productState[id] && (quantity === 0 || quantity < ordered);
}

export const getConfirmedState = (product: OrderProduct, quantity: number, record: Progress) =>
  quantity === 0 || isShort(product, quantity, record)
    ? PRODUCT_STATE.NOT_AVAILABLE
    : PRODUCT_STATE.IN_CART;

type AddToCartStep = 'confirm' | 'askChannel' | 'warnPending' | 'needsQuantity' | 'scan';

export function getAddToCartStep(
  { quest, product }: Pick<ProductDetailParams, 'quest' | 'product'>,
  record: Progress,
  { quantity, isConfirmed }: { quantity: number; isConfirmed: boolean },
): AddToCartStep {
  if (isConfirmed || (isWeighed(product) && !scansWeighedProducts(quest))) {
    return product.isNewProduct ? 'askChannel' : 'confirm';
  }
  if (record?.productState[product.id] === PRODUCT_STATE.NOT_AVAILABLE) return 'warnPending';
  if (!quantity) return 'needsQuantity';
  return isInCart(product, record) ? 'confirm' : 'scan';
}

type Confirmation = {
  actionType: ProductEventType;
  reference?: ProductEventReference;
  toast?: 'updated' | 'added';
};

type History = { record: Progress; log?: ProductEvent[]; listedSkus?: string[] };

/** What confirming a product logs and announces, if anything. */
export function getConfirmation(
  product: OrderProduct,
  quantity: number,
  { record, log = [], listedSkus = [] }: History,
  channel?: UpsellingChannel,
): Confirmation | undefined {
  // A replacement is logged when it is chosen.
  if (product.replacingTo) return undefined;
  if (!isInCart(product, record)) {
    const actionType = productEventTypes.ADDED;
    if (listedSkus.includes(product.sku ?? '')) return { actionType };
    const reference = channel && { upsellingConfirmChannel: channel };
    return { actionType, reference, toast: 'added' };
  }
  const last = log.filter(({ sku }) => sku === product.sku).at(-1);
  if (!last || Number(last.quantity) === quantity) return undefined;
  const { DECREASED, INCREASED, RELATED } = productEventTypes;
  return {
    actionType: Number(last.quantity) > quantity ? DECREASED : INCREASED,
    reference: {
      quantity: last.quantity,
      ...(product.relatingTo && { reason: RELATED, sku: product.id }),
    },
    toast: 'updated',
  };
}

/** The product that this one replaces or stands for. */
export function findOriginal(
  { schema, product, originalProduct }: Omit<ProductDetailParams, 'quest'>,
  record: Progress,
): OrderProduct | undefined {
  const key = product.relatingTo || product.replacingTo;
  if (!key) return originalProduct ?? undefined;
  const line = schema.products?.find(({ id, sku }) => id === key || sku === key);
  return line ?? originalProduct ?? record?.additionalProducts[key];
}

/** The analytics properties that describe a product. */
export const productProperties = (product: OrderProduct | undefined) => ({
  aisle: product?.aisle,
  isWeightable: product?.attributes?.weightable,
  productPrice: product?.attributes?.suggested_price,
  productId: product?.id,
  productSKU: product?.sku,
  productName: product?.name,
  productQuantity: product?.quantity,
});

export const isCartEmpty = (record: Progress): boolean =>
  !Object.values(record?.productState ?? {}).includes(PRODUCT_STATE.IN_CART);
