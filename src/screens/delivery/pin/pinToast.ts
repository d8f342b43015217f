import { Toast } from '@/app-components/toast/Toast';
import { strings, type TextKey } from '@/locales';

/** At the top: at the bottom it would cover the PIN screen's confirm button. */
export const showPinToast = (type: 'success' | 'error', title: TextKey, text: TextKey) =>
  Toast.show({ type, position: 'top', text1: strings[title], text2: strings[text] });
