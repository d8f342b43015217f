import { type StoreListing } from '@/model/Quest';
import { color } from '@/theme/color';
import { isMerchandising, toCurrency } from '@/utils';

export const taskTypeColor = (type: string | null | undefined): string =>
  isMerchandising(type) ? color.brand.primary : color.informative.x700;

export const formatReward = ({ reward }: StoreListing, currencySymbol: string): string =>
  `${currencySymbol}${toCurrency(reward ?? 0)}`;

/** Only HTTPS logos are loaded. Callers fall back to the default store image. */
export function getLogoUrl({ store }: StoreListing): string | undefined {
  const address = store.retailer?.logoUrl;
  return address?.startsWith('https:') ? address : undefined;
}
