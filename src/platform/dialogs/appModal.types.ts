import { type ReactElement, type ReactNode } from 'react';

/**
 * A transparent full-screen modal that fades in and out. Use it instead of React Native's Modal for
 * dialogs, sheets and pickers: several can be open at once, and gestures work inside it. While
 * another screen is focused it is hidden, but keeps its state.
 */
export type AppModalProps = {
  /** Omit it when the modal is only mounted while open. */
  visible?: boolean;
  /** Called for the hardware back button, or Escape in the browser. If omitted, they do nothing. */
  onBack?: () => void;
  /** Shows it over every screen, not just over the one that renders it. */
  isAppWide?: boolean;
  children?: ReactNode;
};

export type AppModal = (props: AppModalProps) => ReactElement | null;
