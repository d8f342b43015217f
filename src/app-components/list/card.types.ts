/*
 * Declares the data a card is built from: one type for each section, gathered in `CardSections`,
 * where a section may be omitted or null.
 */
import { type Glyph } from '@/theme/glyphs';
import { type QoButtonProps } from '../QoButton';
import { type TagRecord } from '../tags/byPriority';

/**
 * Used by `Descriptions` as keys into `typefaces`.
 */
type TextStyleName = 'subtitle1' | 'subtitle2' | 'body1' | 'body2';

export type CardOverline = {
  title?: string;
  icon?: Glyph;
  type?: 'overline' | 'caption';
  /** One by default. */
  maxLines?: number;
};

export type CardTitle = {
  title?: string;
  /**
   * Completes the key `heading1` to `heading6`; `Title` falls back to 4.
   */
  heading?: 1 | 2 | 3 | 4 | 5 | 6;
  label?: string;
  iconStart?: Glyph;
  iconEnd?: Glyph;
};

export type CardDescription = {
  icon?: Glyph;
  subtitle?: string;
  body?: string;
  subtitleFont?: TextStyleName;
  bodyFont?: TextStyleName;
};

/**
 * `variant` selects the enabled text colour through `variantColors`.
 */
export type CardHelpText = { icon?: Glyph; text?: string; variant?: string };

type ButtonEntry = Pick<
  QoButtonProps,
  'label' | 'onPress' | 'testID' | 'labelStyle' | 'iconSource' | 'iconStyle' | 'disabled'
>;

/**
 * Card buttons may choose a `type`; side buttons cannot, and have the `negativeSideButton` flag
 * instead.
 */
export type CardButton = ButtonEntry & Pick<QoButtonProps, 'type'>;
export type CardSideButton = ButtonEntry & { negativeSideButton?: boolean };

/** A card's sections, from top to bottom. Omitted ones are not rendered. */
export type CardSections = {
  type?: 'neutral' | 'transparent' | 'disable';
  tags?: readonly TagRecord[] | null;
  overline?: CardOverline | null;
  title?: CardTitle | null;
  descriptions?: readonly CardDescription[] | null;
  helpText?: CardHelpText | null;
  buttons?: readonly CardButton[] | null;
  sideButtons?: readonly CardSideButton[] | null;
};
