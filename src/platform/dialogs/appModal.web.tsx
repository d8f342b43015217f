import { useEffect, useRef } from 'react';
import { Modal } from 'react-native';
import { useLatest } from '@/lib/useLatest';
import { AboveTabBar } from '../display/bottomInset';
import { onBackPress } from '../lifecycle/backButton';
import { type AppModal as AppModalType } from './appModal.types';

/** ARIA requires a dialog to have a name: its first text, or the label of a lone spinner. */
function nameDialog(dialog: HTMLElement) {
  const texts = Array.from(dialog.querySelectorAll<HTMLElement>('[dir=auto]:not([aria-hidden])'));
  const name =
    texts.find(({ innerText }) => innerText.trim())?.innerText ??
    dialog.querySelector('[aria-label]')?.getAttribute('aria-label');
  if (name) dialog.setAttribute('aria-label', name);
}

export const AppModal: AppModalType = ({ visible = true, onBack, children }) => {
  const modal = useRef<Modal>(null);
  const goBack = useLatest(onBack);

  // As on a phone, the back button goes to the modal and never to the screen behind it.
  useEffect(() => {
    if (!visible) return;
    return onBackPress(() => {
      goBack.current?.();
      return true;
    });
  }, [visible, goBack]);

  const onShow = () => {
    const dialog = modal.current as unknown as HTMLElement | null;
    if (dialog) nameDialog(dialog);
  };

  return (
    <Modal
      ref={modal}
      onShow={onShow}
      transparent
      animationType="fade"
      visible={visible}
      onRequestClose={onBack}
    >
      <AboveTabBar.Provider value={false}>{children}</AboveTabBar.Provider>
    </Modal>
  );
};
