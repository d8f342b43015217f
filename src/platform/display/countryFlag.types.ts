import { type ReactElement } from 'react';

/** The flag for an ISO 3166-1 alpha-2 code. Decorative, so show a name or number next to it. */
export type CountryFlag = (props: { cca2: string; size: number }) => ReactElement;

/** Converts a country code to the regional indicator symbols that form its flag emoji. */
export const flagText = (cca2: string) =>
  cca2
    .toUpperCase()
    .replace(/[A-Z]/g, (letter) => String.fromCodePoint(letter.charCodeAt(0) + 0x1f1a5));
