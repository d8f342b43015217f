import { useEffect } from 'react';
import { useStable } from '@/lib/useStable';

type Callbacks = { onOpen?: () => void; onClose?: () => void };

/** Calls `onOpen` on mount and `onClose` on unmount, once each. */
export function useOpenCloseCallbacks({ onOpen, onClose }: Callbacks): void {
  const callbacks = useStable({ open: () => onOpen?.(), close: () => onClose?.() });
  useEffect(() => {
    callbacks.open();
    return callbacks.close;
  }, [callbacks]);
}
