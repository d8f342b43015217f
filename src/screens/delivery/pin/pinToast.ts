/*
 * Shows a toast whose title and text are given as locale keys.
 */
import { Toast } from '@/app-components/toast/Toast';
import { strings, type TextKey } from '@/locales';

export const showPinToast = (type: 'success' | 'error', title: TextKey, text: TextKey) =>
  Toast.show({ type, text1: strings[title], text2: strings[text] });
