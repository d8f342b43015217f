import { tokens } from './tokens';

/** The orders of a batch are told apart by colour, by their position in the batch. */
const Orders = [
  '#9849D7',
  '#FF8400',
  '#6FCF97',
  '#00B9FF',
  '#FF194E',
  '#FFC000',
  '#94C2F0',
  '#120E8B',
  '#2C8882',
  '#952D65',
  '#846E20',
  '#0F56FB',
  '#D95921',
  '#2A8712',
  '#EA62AB',
] as const;

export const color = { ...tokens.qo.color, Orders } as const;

/** The colour with an alpha byte in two hexadecimal digits, such as "80" for half. */
export const translucent = (hex: string, alpha: string) => `${hex}${alpha}`;

/** Black that dims what lies below it; the alpha as above. */
export const shade = (alpha: string) => translucent('#000000', alpha);
