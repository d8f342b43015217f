import { useEffect } from 'react';
import { Toast, currentToast } from '@/app-components/toast/Toast';

function hideNotice() {
  if (currentToast.get()?.options.autoHide === false) Toast.hide();
}

/**
 * Notices that stay lie over everything, also over the button of a sheet at the foot of the screen.
 * The list shows them again when it comes back into view.
 */
export function useFreeView(): void {
  useEffect(() => {
    hideNotice();
    return currentToast.subscribe(hideNotice);
  }, []);
}
