/** The texts of parts that are replaced when they change, so that each is written out once. */
const texts = new WeakMap<object, string>();

function partText(part: object): string | undefined {
  const known = texts.get(part);
  if (known !== undefined) return known;
  const text = JSON.stringify(part) as string | undefined;
  if (text !== undefined) texts.set(part, text);
  return text;
}

/**
 * The JSON text of a value, joined from the texts of its parts `depth` levels down. A change in one
 * task costs the writing of this task, not of a day's orders.
 */
function textAt(value: unknown, depth: number): string | undefined {
  if (typeof value !== 'object' || value === null) return JSON.stringify(value);
  if (depth === 0) return partText(value);
  if (Array.isArray(value)) {
    return `[${value.map((item) => textAt(item, depth - 1) ?? 'null').join(',')}]`;
  }
  const members = Object.entries(value).flatMap(([name, member]) => {
    const text = textAt(member, depth - 1);
    return text === undefined ? [] : [`${JSON.stringify(name)}:${text}`];
  });
  return `{${members.join(',')}}`;
}

/** State, slice, member: below a member stand the records of single tasks, orders and messages. */
export const stateText = (state: object): string => textAt(state, 3) ?? '{}';
