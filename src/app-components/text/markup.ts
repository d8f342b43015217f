/** A run of text: plain, bold (`<b>`) or link-styled (`<a>`). */
type TextPart =
  | { type: 'text'; text: string }
  | { type: 'b' | 'a'; text: string; attrs: Readonly<Record<string, string>> };

/**
 * Matches a comment, or a tag with its name and attributes. Any other "<" is literal, including one
 * that `plainName` escaped with U+2060. The lookahead prevents backtracking into the name, which
 * takes cubic time on a customer's message like "<a<a<a...".
 */
const TAG = /<!--[\s\S]*?-->|<(\/?)([a-z][^\s/>]*)(?=[\s/>])((?:"[^"]*"|'[^']*'|[^'">])*)>/gi;

const ATTRIBUTE = /([^\s=/"'>]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+)))?/g;

type Attribute = [name: string, value: string];

function attributesIn(source: string): Attribute[] {
  return [...source.matchAll(ATTRIBUTE)].map(([, name = '', double, single, bare]) => [
    name,
    double ?? single ?? bare ?? '',
  ]);
}

/**
 * Splits text at its markup. A `<b>` or `<a>` applies only to the next run of text, closed or not;
 * all other tags are stripped and their text kept.
 */
export function tokenize(source: string): TextPart[] {
  const parts: TextPart[] = [];
  let open: { type: 'b' | 'a'; attributes: Attribute[] } | undefined;
  let at = 0;

  const takeText = (end: number) => {
    if (end <= at) return;
    const text = source.slice(at, end);
    parts.push(
      open
        ? { type: open.type, text, attrs: Object.fromEntries(open.attributes) }
        : { type: 'text', text },
    );
    open = undefined;
  };

  for (const match of source.matchAll(TAG)) {
    takeText(match.index);
    at = match.index + match[0].length;

    const [, closing, tag, rest = ''] = match;
    if (closing || !tag) continue;
    const name = tag.toLowerCase();
    if (!open && (name === 'b' || name === 'a')) open = { type: name, attributes: [] };
    open?.attributes.push(...attributesIn(rest));
  }
  takeText(source.length);
  return parts;
}

/**
 * The first `length` code units, without splitting a surrogate pair or a tag. An unclosed `<b>`
 * keeps its text bold.
 */
export function cut(text: string, length: number): string {
  if (text.length <= length) return text;
  const lastUnit = text.charCodeAt(length - 1);
  const splitsCharacter = lastUnit >= 0xd800 && lastUnit <= 0xdbff;
  const end = splitsCharacter ? length - 1 : length;

  for (const { index, 0: tag } of text.matchAll(TAG)) {
    if (index < end && index + tag.length > end) return text.slice(0, index);
  }
  return text.slice(0, end);
}
