import { Modal } from 'react-native';
import { type Window as WindowType } from './window.types';

export const Window: WindowType = ({ visible = true, onBack, children }) => (
  <Modal transparent animationType="fade" visible={visible} onRequestClose={onBack}>
    {children}
  </Modal>
);
