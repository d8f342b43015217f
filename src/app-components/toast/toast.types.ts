import { type BannerProps } from './QoBanner';

export type ToastType = 'success' | 'error' | 'informative' | 'warning' | 'chat' | 'banner';

export type ToastAction = { label: string; onActionPress: () => void };

export type ToastExtras = Omit<BannerProps, 'complementaryLine'> & {
  hasCloseIcon?: boolean;
  actionButtons?: readonly ToastAction[];
  /** Colour of a chat toast's round badge. */
  color?: string;
  /** Icon in that badge. */
  icon?: string;
};

export type ToastOptions = {
  type: ToastType;
  text1?: string;
  text2?: string;
  position?: 'top' | 'bottom';
  /** Milliseconds until the toast hides. */
  visibilityTime?: number;
  /** When false, the toast stays until `Toast.hide` or its close button. */
  autoHide?: boolean;
  bottomOffset?: number;
  onShow?: () => void;
  onHide?: () => void;
  props?: ToastExtras;
};
