import { parseFloatString } from '@/services/submission/submissionHelpers';

/** The number that a text begins with. Many phones' number keys have a comma and no point. */
export const parseNumberInput = (text: string): number | null =>
  parseFloatString(text.replace(',', '.'));
