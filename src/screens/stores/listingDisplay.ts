import { type StoreListing } from '@/model/Quest';
import { color } from '@/theme/color';
import { isMerchandising, toCurrency } from '@/utils';

/** Tells at a glance whose tasks a store has. */
export const taskTypeColor = (type: string | null | undefined): string =>
  isMerchandising(type) ? color.brand.primary : color.informative.x700;

export const formatReward = ({ reward }: StoreListing, currencySymbol: string): string =>
  `${currencySymbol}${toCurrency(reward ?? 0)}`;

/** Nothing for a retailer whose logo cannot be loaded safely; a picture of a store stands for it. */
export function getLogoUrl({ store }: StoreListing): string | undefined {
  const address = store.retailer?.logoUrl;
  return address?.startsWith('https:') ? address : undefined;
}
