import { useEffect, useState, useSyncExternalStore } from 'react';
import { onDemand } from '@/lib/onDemand';
import { useIsScreenFocused } from '@/platform/dialogs/screenFocus';
import { currentToast, toastHosts } from './Toast';

const AnimatedToast = onDemand(() => import('./AnimatedToast').then((m) => m.AnimatedToast));

/**
 * Preloads after the first screen is up: a toast may report being offline, when its chunk cannot
 * load.
 */
const PRELOAD_DELAY_MS = 1000;

// Keeps toasts clear of the tab bar.
const TAB_BAR_HEIGHT = 64;

/** A toast host: renders toasts above the app's screens, or above the dialog that covers them. */
export function QuorviToast({ isInDialog = false }) {
  const [host] = useState({});
  // A dialog is hidden while its screen is not focused.
  const isShown = useIsScreenFocused();
  useEffect(
    () => (isShown ? toastHosts.register(host, isInDialog) : undefined),
    [host, isInDialog, isShown],
  );
  useEffect(() => {
    const timer = setTimeout(AnimatedToast.preload, PRELOAD_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  const instance = useSyncExternalStore(currentToast.subscribe, () => {
    const toast = currentToast.get();
    return toast && toastHosts.isHostOf(toast, host) ? toast : undefined;
  });
  // The key remounts a replacing toast, so that it animates in.
  return instance ? (
    <AnimatedToast
      key={instance.id}
      instance={instance}
      offset={isInDialog ? 0 : TAB_BAR_HEIGHT}
      isInDialog={isInDialog}
    />
  ) : null;
}
