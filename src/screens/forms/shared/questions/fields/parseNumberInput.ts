import { parseFloatString } from '@/services/submission/submissionHelpers';

/** Parses the leading number. Many numeric keyboards have a comma and no point. */
export const parseNumberInput = (text: string): number | null =>
  parseFloatString(text.replace(',', '.'));
