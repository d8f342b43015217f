import { weakMapMemoize } from 'reselect';
import { PRODUCT_STATE } from '@/model/Submission';
import { mapTitleByAisle, PICKING_TABS, type PickingTab } from '@/services/picking/pickingLists';
import { isReplacementOf } from '../shared/orderProducts';
import { type ListItem } from './listItems';

const { IN_LIST, NOT_AVAILABLE, IN_CART, PENDING, SUGGESTED, REPLACED, DELETED } = PRODUCT_STATE;

/** The pending tab's count includes the `suggested` lines, which wait for the customer. */
type Counts = Record<PickingTab, number> & { suggested: number };

export const countItems = weakMapMemoize((items: readonly ListItem[]): Counts => {
  const count = (wanted: string) => items.filter(({ state }) => state === wanted).length;
  const suggested = count(PENDING);
  return {
    IN_LIST: count(IN_LIST),
    NOT_AVAILABLE: count(NOT_AVAILABLE) + suggested,
    IN_CART: count(IN_CART),
    suggested,
  };
});

/** Every product of the order is picked or removed. */
export const isResolved = (counts: Counts | undefined) =>
  counts?.IN_LIST === 0 && counts.NOT_AVAILABLE === 0;

/** In a split batch one finished order is enough. An empty cart is never reviewed. */
export function canGoToReview(orders: readonly Counts[], isSplit: boolean): boolean {
  const isReady = isSplit ? orders.some(isResolved) : orders.every(isResolved);
  return isReady && orders.some((counts) => counts.IN_CART > 0);
}

export type ListSection = { data: ListItem[] } & (
  | { kind: 'department'; title: string | undefined }
  | { kind: 'notFound' | 'removed' }
  /** The data are order lines, each shown with its replacement. */
  | { kind: 'suggested' | 'replaced'; replacements: Map<ListItem, ListItem> }
);

const inState = (items: readonly ListItem[], ...states: (string | undefined)[]) =>
  items.filter(({ state }) => states.includes(state));

const byDepartment = (items: ListItem[]): ListSection[] =>
  mapTitleByAisle(items).map(({ title, data }) => ({
    kind: 'department',
    title,
    data: data as ListItem[],
  }));

/** Maps each line to the first of the candidates that names it, within its own order. */
function pairUp(lines: readonly ListItem[], candidates: readonly ListItem[]) {
  const replacements = candidates.filter(({ replacingTo }) => replacingTo);
  const pairs = new Map<ListItem, ListItem>();
  for (const line of lines) {
    const replacement = replacements.find(
      (item) => isReplacementOf(item, line) && item.questId === line.questId && item !== line,
    );
    if (replacement) pairs.set(line, replacement);
  }
  return pairs;
}

function pendingSections(items: readonly ListItem[]): ListSection[] {
  const lines = inState(items, PENDING);
  const replacements = pairUp(lines, [...inState(items, SUGGESTED), ...items]);
  return [
    { kind: 'notFound', data: inState(items, NOT_AVAILABLE) },
    { kind: 'suggested', data: lines, replacements },
  ];
}

/** Whatever is in the cart is charged, so each such product shows in exactly one section. */
function cartSections(items: readonly ListItem[]): ListSection[] {
  const inCart = inState(items, IN_CART);
  const replacements = pairUp(items, inCart);
  const paired = new Set(replacements.values());
  const removed = inState(items, DELETED, REPLACED).filter((line) => !replacements.has(line));
  return [
    ...byDepartment(inCart.filter((item) => !paired.has(item))),
    { kind: 'replaced', data: [...replacements.keys()], replacements },
    { kind: 'removed', data: removed },
  ];
}

export function getSections(
  tab: PickingTab,
  items: readonly ListItem[],
  hasSuggestions: boolean,
): ListSection[] {
  const hasNamedSections = tab === PICKING_TABS.NOT_AVAILABLE && hasSuggestions;
  if (tab !== PICKING_TABS.IN_CART && !hasNamedSections) return byDepartment(inState(items, tab));
  const sections = hasNamedSections ? pendingSections(items) : cartSections(items);
  return sections.filter(({ data }) => data.length > 0);
}
