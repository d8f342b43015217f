import { useEffect, useState, useSyncExternalStore } from 'react';
import { onDemand } from '@/lib/onDemand';
import { toastOnScreen, toastPlaces } from './Toast';

const ShownToast = onDemand(() => import('./ShownToast').then((m) => m.ShownToast));

/** By then the first screen stands. A toast may tell of a lost network, so it cannot wait for one. */
const QUIET_MS = 1000;

// A toast never keeps a worker from moving on.
const TAB_BAR = 64;

/** Where the toasts appear: above the screens of the app, or above the dialog that covers them. */
export function QuorviToast({ isInDialog = false }) {
  const [place] = useState({});
  useEffect(() => toastPlaces.open(place, isInDialog), [place, isInDialog]);
  useEffect(() => {
    const timer = setTimeout(ShownToast.preload, QUIET_MS);
    return () => clearTimeout(timer);
  }, []);
  const showing = useSyncExternalStore(toastOnScreen.subscribe, () => {
    const toast = toastOnScreen.get();
    return toast && toastPlaces.isPlaceOf(toast, place) ? toast : undefined;
  });
  // A toast that takes another's place appears anew.
  return showing ? (
    <ShownToast key={showing.id} showing={showing} offset={isInDialog ? 0 : TAB_BAR} />
  ) : null;
}
