/** "BTCH…" followed by the batch's task ids, comma-separated. */
const batch = /^BTCH[\w,-]*$/;
const single = /^[\w-]+$/;

/**
 * Validates a task or batch id from a deep link or an event. Anything else must not end up in a
 * request URL.
 */
export const isTaskReference = (text: unknown): text is string =>
  typeof text === 'string' && (single.test(text) || batch.test(text));

export const isBatchReference = (id: string) => id.includes('BTCH');

/** The task ids in a batch id, without the batch's own "BTCH…" part. */
export const batchQuestIds = (batchId: string | null | undefined): string[] =>
  (batchId ?? '').split(',').filter((part) => part && !isBatchReference(part));
