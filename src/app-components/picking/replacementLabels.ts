/*
 * Gives each replacement state a text and a pair of colours for its label.
 */
import { type ProductReplacementState } from '@/model/Product';
import { componentTheme } from '../theme';

type Label = { readonly text: string; color: string; backgroundColor: string };
/**
 * Limits the keys to strings that begin with replacement, so a mistyped key does not compile.
 */
type TextKey = Extract<keyof typeof componentTheme.string, `replacement${string}`>;

/**
 * The text is looked up at each read and follows later changes of the theme's strings; the colours
 * are fixed when the module loads.
 */
const label = (key: TextKey, tone: 'warning' | 'positive' | 'negative'): Label => ({
  get text() {
    return componentTheme.string[key];
  },
  color: componentTheme.color[tone].x700,
  backgroundColor: componentTheme.color[tone].x300,
});

/**
 * The Record type demands an entry for each state, so a new state needs its label here.
 */
export const mapStringsReplacementType: Readonly<Record<ProductReplacementState, Label>> = {
  PRODUCT_SUGGESTED: label('replacementProductSuggested', 'warning'),
  REPLACEMENT: label('replacement', 'warning'),
  WAITING_FOR_RESPONSE: label('replacementProductLeftResponse', 'warning'),
  CUSTOMER_WAITING_FOR_RESPONSE: label('replacementProductWaitingForResponse', 'warning'),
  CUSTOMER_ACCEPTED: label('replacementProductCustomerAccepted', 'positive'),
  CUSTOMER_REJECTED: label('replacementProductCustomerRejected', 'negative'),
  CUSTOMER_TIMEOUT: label('replacementProductCustomertimeout', 'negative'),
};
