const NAMED = 5;

/** The first stores by name, and the others as a number. */
export function storeLines(
  stores: readonly { name?: string | null }[],
  more: (count: number) => string,
): string[] {
  const names = stores.slice(0, NAMED).map(({ name }) => name ?? '');
  return stores.length > NAMED ? [...names, more(stores.length - NAMED)] : names;
}
