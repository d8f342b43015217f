import { type en } from './en';
import { type es } from './es';
import { type pt } from './pt';

type Spanish = typeof es;
type English = typeof en;
type Portuguese = typeof pt;

/** Every key that a screen can read; some exist in Portuguese only. */
export type StringKey = keyof Spanish | keyof English | keyof Portuguese;

/** All texts, each template with its arguments. */
export type Strings = {
  readonly [Key in StringKey]: Key extends keyof Spanish
    ? Spanish[Key]
    : Key extends keyof English
      ? English[Key]
      : Key extends keyof Portuguese
        ? Portuguese[Key]
        : never;
};

/** The keys of plain texts, for code that keeps a key and reads the text when it draws. */
export type TextKey = {
  [Key in StringKey]: Strings[Key] extends string ? Key : never;
}[StringKey];

/** What each language must say; only Brazil has texts beyond these. */
export type EveryLanguage = Pick<Strings, keyof Spanish>;
