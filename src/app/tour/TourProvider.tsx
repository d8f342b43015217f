import { type PropsWithChildren, useSyncExternalStore } from 'react';
import { tourState } from '@/app-components/tour/tour';
import { onDemand } from '@/lib/onDemand';

const TourOverlay = onDemand(() => import('./TourOverlay').then((m) => m.TourOverlay));

/**
 * Shows the tour that a screen started with `useTour`, above the screen and its header. Tour
 * libraries keep one list of steps for everything mounted, where a stack needs the focused screen's
 * only, and let the tooltip run off a narrow screen.
 */
export function TourProvider({ children }: PropsWithChildren) {
  const { running, isHeld } = useSyncExternalStore(tourState.subscribe, tourState.get);
  return (
    <>
      {children}
      {running && !isHeld ? <TourOverlay {...running} /> : null}
    </>
  );
}
