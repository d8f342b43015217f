import { type BannerProps } from './QoBanner';

export type ToastType = 'success' | 'error' | 'informative' | 'warning' | 'chat' | 'banner';

export type ToastAction = { label: string; onActionPress: () => void };

export type ToastExtras = Omit<BannerProps, 'complementaryLine'> & {
  hasCloseIcon?: boolean;
  actionButtons?: readonly ToastAction[];
  /** Of the round badge of a chat toast. */
  color?: string;
  /** Glyph in that badge. */
  icon?: string;
};

export type ToastOptions = {
  type: ToastType;
  text1?: string;
  text2?: string;
  position?: 'top' | 'bottom';
  /** Milliseconds until the toast goes by itself. */
  visibilityTime?: number;
  /** A toast that does not hide itself stays until `Toast.hide` or its close glyph. */
  autoHide?: boolean;
  bottomOffset?: number;
  onShow?: () => void;
  onHide?: () => void;
  props?: ToastExtras;
};
