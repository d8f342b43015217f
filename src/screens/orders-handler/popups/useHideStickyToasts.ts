import { useEffect } from 'react';
import { Toast, currentToast } from '@/app-components/toast/Toast';

function hideStickyToast() {
  if (currentToast.get()?.options.autoHide === false) Toast.hide();
}

/**
 * Hides toasts without `autoHide` while mounted: they would cover a bottom sheet's button. The list
 * shows them again on its next focus, and its booking banner once the check-in notice closes.
 */
export function useHideStickyToasts(): void {
  useEffect(() => {
    hideStickyToast();
    return currentToast.subscribe(hideStickyToast);
  }, []);
}
