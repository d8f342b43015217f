/**
 * Splits a task reference into quest id, batch and view, and tells encrypted references by length
 * and prefix.
 */
const MAX_PLAIN_LENGTH = 40;

const views = ['chat', 'pendingtab', 'autoassigned'] as const;
type View = (typeof views)[number];

export type TaskReference = { questId: string; batchRef?: string; view?: View };

const isBatch = (reference: string) => reference.startsWith('BTCH');

export const isEncrypted = (reference: string): boolean =>
  reference.length > MAX_PLAIN_LENGTH && !isBatch(reference);

/** Parses "BTCH12,345,346" or "345", optionally followed by "/<view>". */
export function parseTaskReference(reference: string): TaskReference {
  const parts = reference.split('/');
  // Anything but exactly one slash leaves the reference whole and without a view.
  const [whole = '', last] = parts.length === 2 ? parts : [reference];
  const view = views.find((candidate) => candidate === last);
  if (!isBatch(whole)) return { questId: whole, view };
  // "BTCH12,345,346/chat" gives questId "345", batchRef "BTCH12,345,346" and view "chat"; without
  // a comma, questId is empty.
  return { questId: whole.split(',')[1] ?? '', batchRef: whole, view };
}
