import { type ReactElement, type ReactNode } from 'react';

/**
 * A transparent full-screen modal that fades in and out. Use it instead of React Native's Modal for
 * dialogs, sheets and pickers: several can be open at once, and gestures work inside it.
 */
export type AppModalProps = {
  /** Omit it when the modal is only mounted while open. */
  visible?: boolean;
  /** Called for the hardware back button, or Escape in the browser. If omitted, they do nothing. */
  onBack?: () => void;
  children?: ReactNode;
};

export type AppModal = (props: AppModalProps) => ReactElement | null;
