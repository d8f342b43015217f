import { type ReactElement } from 'react';

/** The flag of a country, by its two letters. It is decoration: a name or a number stands beside it. */
export type CountryFlag = (props: { cca2: string; size: number }) => ReactElement;

/** Two letters as the regional signs that the systems' fonts draw as one flag. */
export const flagText = (cca2: string) =>
  cca2
    .toUpperCase()
    .replace(/[A-Z]/g, (letter) => String.fromCodePoint(letter.charCodeAt(0) + 0x1f1a5));
