import { useState } from 'react';
import { type Answer } from '@/model/Form';

/**
 * What stands in a field whose text says more than its answer: "1." and "1.0" are both 1. An answer
 * that changes from outside is taken over, the one that the field has just reported never.
 */
export function useDraftValue<Entry, Value extends Answer>(
  answer: Value | null | undefined,
  write: (answer: Value | null) => Entry,
  report: (answer: Value | null) => void,
) {
  const given = answer ?? null;
  const [{ entry, known }, set] = useState(() => ({ entry: write(given), known: given }));
  const isForeign = given !== known;
  // Drawn anew at once, before anybody sees the old text.
  if (isForeign) set({ entry: write(given), known: given });

  const change = (next: Entry, value: Value | null) => {
    set({ entry: next, known: value });
    report(value);
  };
  return [isForeign ? write(given) : entry, change] as const;
}
