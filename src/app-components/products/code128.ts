/** Widths of each symbol's three bars and gaps, indexed by symbol value. */
const symbols = (
  '212222 222122 222221 121223 121322 131222 122213 122312 132212 221213 221312 231212 112232 ' +
  '122132 122231 113222 123122 123221 223211 221132 221231 213212 223112 312131 311222 321122 ' +
  '321221 312212 322112 322211 212123 212321 232121 111323 131123 131321 112313 132113 132311 ' +
  '211313 231113 231311 112133 112331 132131 113123 113321 133121 313121 211331 231131 213113 ' +
  '213311 213131 311123 311321 331121 312113 312311 332111 314111 221411 431111 111224 111422 ' +
  '121124 121421 141122 141221 112214 112412 122114 122411 142112 142211 241211 221114 413111 ' +
  '241112 134111 111242 121142 121241 114212 124112 124211 411212 421112 421211 212141 214121 ' +
  '412121 111143 111341 131141 114113 114311 411113 411311 113141 114131 311141 411131 211412 ' +
  '211214 211232'
).split(' ');
const STOP = '2331112';

/** Code set B encodes one character per symbol, code set C two digits. */
const sets = { B: { start: 104, change: 100 }, C: { start: 105, change: 99 } } as const;

function valuesOf(text: string): number[] {
  const values: number[] = [];
  let current: keyof typeof sets | undefined;
  // Switching code sets costs a symbol, so it only pays off from four digits.
  for (const [part] of text.matchAll(/(?:\d\d){2,}|./g)) {
    const set = part.length > 1 ? 'C' : 'B';
    if (set !== current) values.push(current ? sets[set].change : sets[set].start);
    current = set;
    if (set === 'B') values.push(part.charCodeAt(0) - 32);
    else values.push(...(part.match(/\d\d/g) ?? []).map(Number));
  }
  return values;
}

/**
 * Returns the alternating bar and gap widths, starting with a bar, or none if CODE128 cannot encode
 * the text.
 */
export function code128(text: string): number[] | undefined {
  if (!/^[ -~]+$/.test(text)) return undefined;
  const values = valuesOf(text);
  const check =
    values.reduce((sum, value, position) => sum + value * Math.max(position, 1), 0) % 103;
  const encoded = [...values, check].map((value) => symbols[value]).join('') + STOP;
  return [...encoded].map(Number);
}
