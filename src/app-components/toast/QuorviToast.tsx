import { useEffect, useState, useSyncExternalStore } from 'react';
import { ShownToast } from './ShownToast';
import { toastOnScreen, toastPlaces } from './Toast';

// A toast never keeps a worker from moving on.
const TAB_BAR = 64;

/** Where the toasts appear: above the screens of the app, or above the dialog that covers them. */
export function QuorviToast({ isInDialog = false }) {
  const [place] = useState({});
  useEffect(() => toastPlaces.open(place, isInDialog), [place, isInDialog]);
  const showing = useSyncExternalStore(toastOnScreen.subscribe, () =>
    toastPlaces.isTopmost(place) ? toastOnScreen.get() : undefined,
  );
  // A toast that takes another's place appears anew.
  return showing ? (
    <ShownToast key={showing.id} options={showing.options} offset={isInDialog ? 0 : TAB_BAR} />
  ) : null;
}
