import { useState } from 'react';
import { type Answer } from '@/model/Form';

/**
 * Keeps the typed text, which the answer cannot represent ("1." and "1.0" are both 1). The text is
 * reset when the answer changes externally, but not when the field's own change comes back.
 */
export function useDraftValue<Draft, Value extends Answer>(
  answer: Value | null | undefined,
  toDraft: (answer: Value | null) => Draft,
  onChange: (answer: Value | null) => void,
) {
  const current = answer ?? null;
  const [{ draft, synced }, set] = useState(() => ({ draft: toDraft(current), synced: current }));
  const changedExternally = current !== synced;
  // Setting state during render re-renders before the old text is painted.
  if (changedExternally) set({ draft: toDraft(current), synced: current });

  const change = (next: Draft, value: Value | null) => {
    set({ draft: next, synced: value });
    onChange(value);
  };
  return [changedExternally ? toDraft(current) : draft, change] as const;
}
