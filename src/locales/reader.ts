type Table = object;

/** The value of an own entry; "constructor" and its like are no texts. */
export function ownEntry(table: Table, key: string): unknown {
  return Object.prototype.hasOwnProperty.call(table, key)
    ? (table as Record<string, unknown>)[key]
    : undefined;
}

/**
 * An object that reads each key from the first of the tables that holds it. The tables are asked
 * for at every read, so the texts follow a switch of the language at the next drawing.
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

/** Evaluates a table when it is first read, and only then. */
export function lazyTable<Value>(evaluate: () => Value): () => Value {
  let value: Value | undefined;
  return () => (value ??= evaluate());
}
