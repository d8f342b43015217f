import { type ReactNode, useEffect, useRef } from 'react';
import { Popup, type PopupHandle } from '@/components/modals/Popup';

type Props = {
  isOpen: boolean;
  height: number;
  question?: string;
  /** A press outside the card does nothing. */
  modal?: boolean;
  onClose: () => void;
  children: ReactNode;
};

/** Drives the imperative `Popup` from an `isOpen` prop. */
export function ControlledPopup({ isOpen, onClose, modal, ...popupProps }: Props) {
  const popup = useRef<PopupHandle>(null);
  const wasOpen = useRef(false);
  useEffect(() => {
    if (isOpen) popup.current?.open();
    else if (wasOpen.current) popup.current?.close();
    wasOpen.current = isOpen;
    // Becoming modal also interrupts the animation of a popup that is just being closed.
  }, [isOpen, modal]);

  return <Popup ref={popup} onClose={onClose} modal={modal} {...popupProps} />;
}
