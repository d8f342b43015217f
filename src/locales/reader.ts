type Table = object;

/** Reads own properties only, so that "constructor" and the like are not taken for strings. */
export function ownEntry(table: Table, key: string): unknown {
  return Object.prototype.hasOwnProperty.call(table, key)
    ? (table as Record<string, unknown>)[key]
    : undefined;
}

/**
 * A proxy that reads each key from the first table that has it. `tables` is called on every read,
 * so a language switch takes effect on the next render.
 */
export function textReader<Texts extends object, Operations extends object>(
  tables: () => (() => Table)[],
  operations: Operations,
): Readonly<Texts> & Operations {
  return new Proxy(operations, {
    get(target, key, receiver) {
      if (typeof key === 'symbol' || Object.prototype.hasOwnProperty.call(target, key)) {
        return Reflect.get(target, key, receiver);
      }
      for (const table of tables()) {
        const value = ownEntry(table(), key);
        if (value !== undefined) return value;
      }
      return undefined;
    },
  }) as Readonly<Texts> & Operations;
}

/** Evaluates a table once, on first access. */
export function lazyTable<Value>(evaluate: () => Value): () => Value {
  let value: Value | undefined;
  return () => (value ??= evaluate());
}
