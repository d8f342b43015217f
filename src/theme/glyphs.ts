import table from './glyphs.json';

/** A glyph that the shipped part of the icon font holds; `scripts/glyphs.mjs` adds new ones. */
export type Glyph = keyof typeof table;

/** The backend names glyphs too, so any name may be asked for. */
export function isGlyph(name: string | undefined): name is Glyph {
  return name !== undefined && Object.hasOwn(table, name);
}

export const glyphFont = 'Material Design Icons';

export const glyphText = (name: Glyph) => String.fromCodePoint(table[name]);
