import { type RefObject, useEffect, useRef } from 'react';
import { Modal } from 'react-native';
import { useLatest } from '@/lib/useLatest';
import { AboveTabBar } from '../display/bottomInset';
import { injectCss } from '../display/injectCss.web';
import { onBackPress } from '../lifecycle/backButton';
import { type AppModal as AppModalType } from './appModal.types';
import { useModalState } from './screenFocus';

// Also hides the layer that react-native-web puts around a modal, which would catch every press.
injectCss('div:has(> div > [aria-modal][aria-hidden=true]) { visibility: hidden }');

/** ARIA requires a dialog to have a name: its first text, or the label of a lone spinner. */
function nameDialog(dialog: HTMLElement) {
  const texts = Array.from(dialog.querySelectorAll<HTMLElement>('[dir=auto]:not([aria-hidden])'));
  const name =
    texts.find(({ innerText }) => innerText.trim())?.innerText ??
    dialog.querySelector('[aria-label]')?.getAttribute('aria-label');
  if (name) dialog.setAttribute('aria-label', name);
}

type ShownModal = Readonly<RefObject<{ isShown: boolean; onBack?: () => void }>>;

/** In the order in which they opened, which hidden modals keep when they reappear. */
const openModals = new Set<ShownModal>();

export const AppModal: AppModalType = (props) => {
  const { isOpen, isHidden } = useModalState(props);
  const isShown = isOpen && !isHidden;
  const { onBack, children } = props;
  const modal = useRef<Modal>(null);
  const latest = useLatest({ isShown, onBack });

  useEffect(() => {
    if (!isOpen) return;
    openModals.add(latest);
    return () => void openModals.delete(latest);
  }, [isOpen, latest]);

  // As on a phone, the back button goes to the top modal and never to the screen behind it.
  useEffect(() => {
    if (!isShown) return;
    return onBackPress(() => {
      const top = [...openModals].findLast(({ current }) => current.isShown);
      top?.current.onBack?.();
      return true;
    });
  }, [isShown]);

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
      visible={isOpen}
      aria-hidden={isHidden}
      onRequestClose={isHidden ? undefined : onBack}
    >
      <AboveTabBar.Provider value={false}>{children}</AboveTabBar.Provider>
    </Modal>
  );
};
