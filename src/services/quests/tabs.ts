/*
 * Sorts cards into the tabs of a store's task list. `tabsFor` counts each card once, under the key
 * from `tabOf`, and returns the tabs that have a count. `filterFormattedQuestsByType` picks the
 * cards of one tab with the broader `belongsTo`, so a tab can list more cards than its count says.
 * Both use the same predicates, so a change to one of those affects counts and lists alike.
 */
import { strings } from '@/locales';
import { type FormattedQuest } from '@/model/FormattedQuest';
import { QUEST_TYPES } from '@/model/Quest';
import { UserTypeId } from '@/model/User';
import { testids } from '@/theme/testids';
import { DELIVERY, RESERVATION_FLAG, SUPERVISOR_FLAG, VHX_FLAG, WHATSAPP_FLAG } from './constants';
import { isPickup } from './taskTexts';

const T = QUEST_TYPES;
const ids = testids.questScreen;

export type TabDefinition = {
  readonly key: string;
  readonly title: string;
  /**
   * 0 in the shared definitions; `tabsFor` sets the real number on copies.
   */
  readonly taskCount: number;
  readonly testID: string;
};

/** The title is a getter, so that it follows the current language. */
const tab = (key: string, testID: string, title: () => string): TabDefinition => ({
  key,
  testID,
  taskCount: 0,
  get title() {
    return title();
  },
});

/** The tabs of a store's task list. This order breaks ties between equal task counts. */
export const initialQuestsScreenTabs: readonly TabDefinition[] = [
  tab(VHX_FLAG, ids.vhxTab, () => 'VHX'),
  tab(SUPERVISOR_FLAG, ids.supervisorTab, () => strings.supervisor),
  tab(WHATSAPP_FLAG, ids.whatsappTab, () => strings.whatsapp),
  tab(T.INVENTORY, ids.inventoryTab, () => strings.inventory),
  tab(T.MERCHANDISING, ids.merchandisingTab, () => strings.promotory),
  tab(T.MYSTERY_SHOPPER, ids.mysteryShopperTab, () => strings.mysteryShopper),
  tab(T.CONVENIENCE_STORE, ids.convenienceStoreTab, () => strings.convenienceStore),
  tab(T.PICKING, ids.pickingTab, () => strings.picking),
  tab(DELIVERY, ids.deliveryTab, () => strings.delivery),
  tab(T.SHOPPER, ids.shopperTab, () => strings.shopper),
  tab(T.SALES, ids.salesTab, () => strings.sales),
  tab(T.LURO_REFERRAL, ids.luroReferralTab, () => strings.luro_referral),
  tab(T.OTHERS, ids.othersTab, () => strings.others),
  tab(RESERVATION_FLAG, ids.reservationTab, () => strings.reservation),
  tab(T.Dummy, ids.dummyTab, () => strings.dummyTask),
];

/**
 * `OTHERS` is left out so that cards of that very type land in the same tab as unknown types.
 */
const knownTypes: ReadonlySet<string> = new Set(
  Object.values<string>(T).filter((type) => type !== T.OTHERS),
);
const deliveryTypes: readonly string[] = [T.DELIVERY_SHOPPER, T.DELIVERY_TEMPORAL];
const wholeOrderTypes: readonly string[] = [
  T.BELLVO_SHOPPER,
  T.DASTIRO_SHOPPER,
  T.PERLANU_SHOPPER,
  T.PICKING_DELIVERY_SHOPPER,
];

const isForWhatsapp = ({ product }: FormattedQuest) =>
  product.toUpperCase().includes(WHATSAPP_FLAG);
/**
 * Case-sensitive, unlike the supervisor and WhatsApp matches.
 */
const isVhx = ({ title }: FormattedQuest) => title.includes(VHX_FLAG);
const isForSupervisor = ({ title }: FormattedQuest) =>
  title.toUpperCase().includes(SUPERVISOR_FLAG);

/**
 * A split order counts as picking unless its type is a delivery type. A pickup order counts
 * whatever its type.
 */
const isToPick = ({ type, deliveryType, splittedFlow }: FormattedQuest) =>
  type === T.PICKING_SHOPPER ||
  (!!splittedFlow && !deliveryTypes.includes(type)) ||
  isPickup(deliveryType);

/** The single tab whose count includes this card. */
export function tabOf(card: FormattedQuest): string {
  // The first match wins, so a card titled 'VHX Supervisor' counts only under VHX, although
  // `belongsTo` puts it in both tabs. Unknown types leave before the picking check, so a split
  // order of an unknown type counts under `OTHERS`.
  const { type } = card;
  if (isVhx(card)) return VHX_FLAG;
  if (isForSupervisor(card)) return SUPERVISOR_FLAG;
  if (isForWhatsapp(card)) return WHATSAPP_FLAG;
  if (!knownTypes.has(type)) return T.OTHERS;
  if (isToPick(card)) return T.PICKING;
  if (deliveryTypes.includes(type)) return DELIVERY;
  // The remaining types serve as their own tab key.
  return wholeOrderTypes.includes(type) ? T.SHOPPER : type;
}

/** A card can appear in several tabs, such as its brand's and its type's. */
function belongsTo(tabKey: string, card: FormattedQuest): boolean {
  const { type } = card;
  switch (tabKey) {
    case VHX_FLAG:
      return isVhx(card);
    case SUPERVISOR_FLAG:
      return isForSupervisor(card);
    case WHATSAPP_FLAG:
      return isForWhatsapp(card);
    case T.OTHERS:
      return !knownTypes.has(type);
    case T.PICKING:
      return type === T.PICKING || isToPick(card);
    case T.SHOPPER:
      // WhatsApp and picking cards are kept out of this tab, but VHX and supervisor cards still
      // appear in it.
      return (
        (type === T.SHOPPER || wholeOrderTypes.includes(type)) &&
        !isForWhatsapp(card) &&
        !isToPick(card)
      );
    case DELIVERY:
      return type === DELIVERY || deliveryTypes.includes(type);
    default:
      return type === tabKey;
  }
}

/** The cards of one tab. A trainee sees only the training task. */
export function filterFormattedQuestsByType(
  tabKey: string,
  cards: readonly FormattedQuest[],
  userTypeId: number,
): FormattedQuest[] {
  // The requested tab is ignored for a trainee, who gets one card at most.
  if (userTypeId === UserTypeId.TRAINEE) {
    return cards.filter(({ type }) => type === T.Dummy).slice(0, 1);
  }
  return cards.filter((card) => belongsTo(tabKey, card));
}

const getTabs = (counted: readonly TabDefinition[]): TabDefinition[] =>
  counted.filter(({ taskCount }) => taskCount > 0);

/** The non-empty tabs for these cards, by descending task count. */
export function tabsFor(cards: readonly FormattedQuest[], userTypeId: number): TabDefinition[] {
  const counts = new Map<string, number>();
  for (const card of cards) {
    const key = tabOf(card);
    // A key with no entry in `initialQuestsScreenTabs` is counted here but yields no tab.
    counts.set(key, (counts.get(key) ?? 0) + 1);
  }
  // Spreading reads the title getter, so the returned tabs hold plain text in the language of this
  // call. A language change needs a new call.
  const counted = getTabs(
    initialQuestsScreenTabs.map((each) => ({ ...each, taskCount: counts.get(each.key) ?? 0 })),
  );
  if (userTypeId === UserTypeId.TRAINEE) return counted.filter(({ key }) => key === T.Dummy);
  // Sorts the new array that `getTabs` made, not the shared list. The sort is stable: counts of 3,
  // 5 and 3 put the 5 first and leave the other two in their defined order.
  return counted.sort((a, b) => b.taskCount - a.taskCount);
}
