import { type en } from './en';
import { type es } from './es';
import { type pt } from './pt';

type Spanish = typeof es;
type English = typeof en;
type Portuguese = typeof pt;

/** Every key that a screen can read; some exist in Portuguese only. */
export type StringKey = keyof Spanish | keyof English | keyof Portuguese;

/** All strings, including templates with their arguments. */
export type Strings = {
  readonly [Key in StringKey]: Key extends keyof Spanish
    ? Spanish[Key]
    : Key extends keyof English
      ? English[Key]
      : Key extends keyof Portuguese
        ? Portuguese[Key]
        : never;
};

/** Keys of non-template strings, for code that stores a key and resolves it at render time. */
export type TextKey = {
  [Key in StringKey]: Strings[Key] extends string ? Key : never;
}[StringKey];

/** The keys that every language must define; only Brazil has more. */
export type EveryLanguage = Pick<Strings, keyof Spanish>;
