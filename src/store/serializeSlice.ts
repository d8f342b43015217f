/** The texts of parts that are replaced when they change, so that each is written out once. */
const texts = new WeakMap<object, string>();

function partText(part: object): string {
  const text = texts.get(part) ?? JSON.stringify(part);
  texts.set(part, text);
  return text;
}

/** Adds the JSON text of a value to `pieces`, in one piece for each part `depth` levels down. */
function collect(value: unknown, depth: number, pieces: string[]): void {
  if (typeof value !== 'object' || value === null) {
    pieces.push(JSON.stringify(value) ?? 'null');
  } else if (depth === 0) {
    pieces.push(partText(value));
  } else if (Array.isArray(value)) {
    value.forEach((item, index) => {
      pieces.push(index === 0 ? '[' : ',');
      collect(item, depth - 1, pieces);
    });
    pieces.push(value.length === 0 ? '[]' : ']');
  } else {
    const members = Object.entries(value).filter(([, member]) => member !== undefined);
    members.forEach(([name, member], index) => {
      pieces.push(index === 0 ? '{' : ',', JSON.stringify(name), ':');
      collect(member, depth - 1, pieces);
    });
    pieces.push(members.length === 0 ? '{}' : '}');
  }
}

/**
 * A slice as JSON. Below its members stand the records of single tasks, orders and messages, so a
 * change in one task costs the writing of this task, not of a day's orders.
 */
export function serializeSlice(slice: unknown): string {
  const pieces: string[] = [];
  collect(slice, 2, pieces);
  return pieces.join('');
}
