import { useState } from 'react';

export type ModalState = 'opened' | 'closed';

/** A modal's visibility. `toggle` takes the new state and is stable. */
export function useModal() {
  const [state, setState] = useState<ModalState>('closed');
  const toggle: (next: ModalState) => void = setState;
  return { toggle, isModalOpen: state === 'opened', isModalClosed: state === 'closed' };
}
