import { screen } from '@/platform/display/screen';

/** In points. The screen is measured once, at start-up. */
export const dims = {
  horizontalSpace: 16,
  verticalSpace: 56,
  screenWidth: screen.width,
  screenHeight: screen.height,
  horizontal: 32,
  buttonHeight: 40,
  inputHeight: 44,
  buttonWidthMedium: screen.width - 64,
} as const;
