import { lastWrites } from './lastWrites';

export async function reloadWith(reload: () => Promise<void>): Promise<void> {
  await lastWrites();
  await reload();
}

/** A hidden tab reloads like a visible one, so nothing ever waits. */
export const watchForReload =
  (_onLink: (url: string) => void): (() => void) =>
  () => {};
export const reloadOnLink =
  (_close: () => void): (() => void) =>
  () => {};
export const leaveToReload = (_url: string): boolean => false;
export const cancelReload = (): void => {};
