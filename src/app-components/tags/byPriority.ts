/** A tag as the backend sends it with a task. */
export type TagRecord = {
  name?: string | null;
  icon?: string | null;
  variant?: string | null;
  priority?: number | null;
  onRemoveTag?: () => void;
};

/** Sorts by ascending priority. Tags without one come last, in their original order. */
export function byPriority<Record extends Pick<TagRecord, 'priority'>>(tags: readonly Record[]) {
  const rank = (tag: Record) => tag.priority ?? Infinity;
  return [...tags].sort((a, b) => (rank(a) === rank(b) ? 0 : rank(a) - rank(b)));
}
