export type TaskTypeFilter = { id: number; key: string; name: string; switch: boolean };

/** Toggling the first row sets all the others; they never affect the first. */
export const toggleFilter = (
  filters: readonly TaskTypeFilter[],
  row: number,
  value: boolean,
): TaskTypeFilter[] =>
  filters.map((filter, position) =>
    row === 0 || position === row ? { ...filter, switch: value } : filter,
  );
