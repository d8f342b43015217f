import { useEffect, useState, useSyncExternalStore } from 'react';
import { onDemand } from '@/lib/onDemand';
import { currentToast, toastHosts } from './Toast';

const AnimatedToast = onDemand(() => import('./AnimatedToast').then((m) => m.AnimatedToast));

/** By then the first screen stands. A toast may tell of a lost network, so it cannot wait for one. */
const QUIET_MS = 1000;

// A toast never keeps a worker from moving on.
const TAB_BAR = 64;

/** Where the toasts appear: above the screens of the app, or above the dialog that covers them. */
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
  // A toast that takes another's place appears anew.
  return showing ? (
    <AnimatedToast key={showing.id} showing={showing} offset={isInDialog ? 0 : TAB_BAR} />
  ) : null;
}
