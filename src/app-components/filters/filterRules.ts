export type TaskTypeFilter = { id: number; key: string; name: string; switch: boolean };

/** The first row switches all others along; none of them switches it. */
export const toggleFilter = (
  filters: readonly TaskTypeFilter[],
  row: number,
  value: boolean,
): TaskTypeFilter[] =>
  filters.map((filter, at) => (row === 0 || at === row ? { ...filter, switch: value } : filter));
