import { type ReactElement, type ReactNode } from 'react';

/**
 * A see-through layer over the whole app, which fades in and out. Everything that a component lays
 * over the screen (dialogs, sheets, choosers) opens through it, so that several can be open at once
 * and fingers are followed in them as they are on a screen.
 */
export type AppModalProps = {
  /** Left out by those who draw a window only while it is open. */
  visible?: boolean;
  /** The system's back button, or Escape in the browser. Without it, going back does nothing. */
  onBack?: () => void;
  children?: ReactNode;
};

export type AppModal = (props: AppModalProps) => ReactElement | null;
