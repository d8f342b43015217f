import { Platform } from 'react-native';
import { reloadWhenIdle } from '@/platform/storage/storeCalls';
import { appState } from './appState';
import { lastWrites, reloadFailed } from './lastWrites';
import { restartMark } from './restartMark';

/** Reloads that wait for the worker to return to the app. */
const waiting = new Set<{ resume: () => void; cancel: (reason: Error) => void }>();
let pendingReloads = 0;
/** For the reloaded app to open. */
let link = '';
/** Closes the open page that ends in a reload. */
let closePage: (() => void) | undefined;

const untilActive = () =>
  new Promise<void>((resume, cancel) => {
    if (Platform.OS !== 'android' || appState.current() === 'active') resume();
    else waiting.add({ resume, cancel });
  });

/**
 * Runs `reload` after the last writes. On Android it first waits until the app is active: React
 * Native takes a paused app that it reloads for a resumed one, and emits no "active" when the worker
 * returns. Rejects if the app is closed before that.
 */
export async function reloadWith(reload: () => Promise<void>): Promise<void> {
  pendingReloads += 1;
  try {
    await untilActive();
    await lastWrites();
    restartMark.set(link);
    await reloadWhenIdle(reload);
  } catch (error) {
    cancelReload();
    throw error;
  }
}

/** Goes on without the reload, which has failed or done nothing. */
export function cancelReload(): void {
  pendingReloads -= 1;
  restartMark.remove();
  reloadFailed();
}

/**
 * Starts waiting reloads when the worker returns. Call it when the app mounts. If it had been closed,
 * it has just been built anew, so what waited until then is cancelled, and `onLink` gets the link that
 * was left to it. Returns an unsubscribe function.
 */
export function watchForReload(onLink: (url: string) => void): () => void {
  waiting.forEach(({ cancel }) => cancel(new Error('The app was closed')));
  waiting.clear();
  closePage = undefined;
  if (link) onLink(link);
  link = '';
  return appState.watch((state) => {
    if (state !== 'active') return;
    waiting.forEach(({ resume }) => resume());
    waiting.clear();
  });
}

/**
 * For a page that ends in a reload. Links are left to the reloaded app while the page is open, and
 * call `close`, which has to start the reload. Returns an unsubscribe function.
 */
export function reloadOnLink(close: () => void): () => void {
  closePage = close;
  return () => {
    if (closePage === close) closePage = undefined;
  };
}

/** Leaves a link to the reloaded app, if a reload is due. Returns whether it is. */
export function leaveToReload(url: string): boolean {
  if (pendingReloads === 0 && !closePage) return false;
  link = url;
  // A reload that has yet to be requested sets the mark itself.
  if (pendingReloads > 0) restartMark.set(link);
  closePage?.();
  return true;
}
