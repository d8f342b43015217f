import { isMerchandising } from '@/services/questRules';
import { color } from '@/theme/color';

/** Tells at a glance whose tasks a store has. */
export const colorOfType = (type: string | null | undefined): string =>
  isMerchandising(type) ? color.brand.primary : color.informative.x700;
