import { useEffect } from 'react';
import { Modal } from 'react-native';
import { useLatest } from '@/lib/useLatest';
import { onBackPress } from '../lifecycle/backButton';
import { type AppModal as AppModalType } from './appModal.types';

export const AppModal: AppModalType = ({ visible = true, onBack, children }) => {
  const goBack = useLatest(onBack);

  // As on a phone, the back button goes to the modal and never to the screen behind it.
  useEffect(() => {
    if (!visible) return;
    return onBackPress(() => {
      goBack.current?.();
      return true;
    });
  }, [visible, goBack]);

  return (
    <Modal transparent animationType="fade" visible={visible} onRequestClose={onBack}>
      {children}
    </Modal>
  );
};
