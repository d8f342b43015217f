/** A batch's reference: "BTCH…", and then the ids of its tasks, by commas. */
const batch = /^BTCH[\w,-]*$/;
const single = /^[\w-]+$/;

/**
 * Whether a text out of a link or an event can name a task or a batch. Anything else must not enter
 * the address of a request.
 */
export const isTaskReference = (text: unknown): text is string =>
  typeof text === 'string' && (single.test(text) || batch.test(text));

export const isBatchReference = (id: string) => id.includes('BTCH');

/** The tasks that a batch id names; its other parts are the batch's own. */
export const batchQuestIds = (batchId: string | null | undefined): string[] =>
  (batchId ?? '').split(',').filter((part) => part && !isBatchReference(part));
