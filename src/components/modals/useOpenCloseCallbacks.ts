import { useEffect } from 'react';
import { useStable } from '@/lib/useStable';

type Owner = { onOpen?: () => void; onClose?: () => void };

/** Tells the owner once that a sheet has appeared and, whatever made it go, once that it is gone. */
export function useOpenCloseCallbacks({ onOpen, onClose }: Owner): void {
  const owner = useStable({ open: () => onOpen?.(), close: () => onClose?.() });
  useEffect(() => {
    owner.open();
    return owner.close;
  }, [owner]);
}
