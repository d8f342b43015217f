/** JSON by object identity. State is immutable, so an unchanged object is serialised once. */
const jsonCache = new WeakMap<object, string>();

function cachedJson(part: object): string {
  const json = jsonCache.get(part) ?? JSON.stringify(part);
  jsonCache.set(part, json);
  return json;
}

/** Appends a value's JSON to `chunks`, using the cache for objects `depth` levels down. */
function collect(value: unknown, depth: number, chunks: string[]): void {
  if (typeof value !== 'object' || value === null) {
    chunks.push(JSON.stringify(value) ?? 'null');
  } else if (depth === 0) {
    chunks.push(cachedJson(value));
  } else if (Array.isArray(value)) {
    value.forEach((item, index) => {
      chunks.push(index === 0 ? '[' : ',');
      collect(item, depth - 1, chunks);
    });
    chunks.push(value.length === 0 ? '[]' : ']');
  } else {
    const entries = Object.entries(value).filter(([, field]) => field !== undefined);
    entries.forEach(([name, field], index) => {
      chunks.push(index === 0 ? '{' : ',', JSON.stringify(name), ':');
      collect(field, depth - 1, chunks);
    });
    chunks.push(entries.length === 0 ? '{}' : '}');
  }
}

/**
 * `JSON.stringify` with a cache two levels down, where the single tasks, orders and messages are.
 * Changing one task then re-serialises only that task, not a day's orders.
 */
export function serializeSlice(slice: unknown): string {
  const chunks: string[] = [];
  collect(slice, 2, chunks);
  return chunks.join('');
}
