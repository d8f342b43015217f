import { useEffect } from 'react';
import { useStable } from '@/lib/useStable';

type Owner = { onOpen?: () => void; onClose?: () => void };

/** Calls `onOpen` on mount and `onClose` on unmount, once each. */
export function useOpenCloseCallbacks({ onOpen, onClose }: Owner): void {
  const owner = useStable({ open: () => onOpen?.(), close: () => onClose?.() });
  useEffect(() => {
    owner.open();
    return owner.close;
  }, [owner]);
}
