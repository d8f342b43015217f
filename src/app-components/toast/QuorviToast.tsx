import { useEffect, useState, useSyncExternalStore } from 'react';
import { onDemand } from '@/lib/onDemand';
import { currentToast, toastHosts } from './Toast';

const AnimatedToast = onDemand(() => import('./AnimatedToast').then((m) => m.AnimatedToast));

/**
 * Preloads after the first screen is up: a toast may report being offline, when its chunk cannot
 * load.
 */
const QUIET_MS = 1000;

// Keeps toasts clear of the tab bar.
const TAB_BAR = 64;

/** A toast host: renders toasts above the app's screens, or above the dialog that covers them. */
export function QuorviToast({ isInDialog = false }) {
  const [place] = useState({});
  useEffect(() => toastHosts.register(place, isInDialog), [place, isInDialog]);
  useEffect(() => {
    const timer = setTimeout(AnimatedToast.preload, QUIET_MS);
    return () => clearTimeout(timer);
  }, []);
  const showing = useSyncExternalStore(currentToast.subscribe, () => {
    const toast = currentToast.get();
    return toast && toastHosts.isHostOf(toast, place) ? toast : undefined;
  });
  // The key remounts a replacing toast, so that it animates in.
  return showing ? (
    <AnimatedToast key={showing.id} showing={showing} offset={isInDialog ? 0 : TAB_BAR} />
  ) : null;
}
