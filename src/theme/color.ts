import { tokens } from './tokens';

/** A batch's orders are colour-coded by their index. */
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

/** Appends a two-digit hex alpha to a colour, such as "80" for 50%. */
export const translucent = (hex: string, alpha: string) => `${hex}${alpha}`;

/** Translucent black for backdrops; `alpha` as above. */
export const shade = (alpha: string) => translucent('#000000', alpha);
