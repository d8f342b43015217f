const MAX_NAMED_STORES = 5;

/** The first store names, then a count of the rest. */
export function storeLines(
  stores: readonly { name?: string | null }[],
  more: (count: number) => string,
): string[] {
  const names = stores.slice(0, MAX_NAMED_STORES).map(({ name }) => name ?? '');
  return stores.length > MAX_NAMED_STORES
    ? [...names, more(stores.length - MAX_NAMED_STORES)]
    : names;
}
