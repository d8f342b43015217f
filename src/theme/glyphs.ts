import table from './glyphs.json';

/** A glyph in the bundled subset of the icon font; `scripts/glyphs.mjs` adds new ones. */
export type Glyph = keyof typeof table;

/** Glyph names also come from the backend, so any string may be passed. */
export function isGlyph(name: string | undefined): name is Glyph {
  return name !== undefined && Object.hasOwn(table, name);
}

export const glyphFont = 'Material Design Icons';

export const glyphText = (name: Glyph) => String.fromCodePoint(table[name]);
