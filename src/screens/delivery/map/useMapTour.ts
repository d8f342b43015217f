/*
 * Chooses the one-time tips for the delivery map and decides whether a notice about the customer's
 * PIN follows them. On opening, unless the leg is over, it derives three step flags from the
 * route, the order and stored markers, and then starts the tour after a delay. When the tour
 * stops, the order's record is looked up at that moment to decide on the notice.
 */
import { useEffect, useState } from 'react';
import { useTour } from '@/app-components/tour/useTour';
import { useStable } from '@/lib/useStable';
import { type Quest } from '@/model/Quest';
import { geofenceSettingsOf } from '@/services/fences/dropOffFences';
import { readJson } from '@/services/storage/storedJson';
import { k, storage } from '@/utils';
import { hasCustomerPin } from '../shared/orderRules';
import { recordOf } from './legReports';
import { type Leg } from './mapRules';

const TOUR_DELAY_MS = 800;

/**
 * Asking also uses up the answer: a true result has already stored the marker, so the next call
 * with the same key gets false.
 */
async function isFirstTime(storageKey: string) {
  if (await storage.get(storageKey)) return false;
  await storage.set(storageKey, 'true');
  return true;
}

/** The counter starts at its limit, so only a brand's first map qualifies. */
async function isCartaPorteTipDue({ brand, cartaPorte }: Quest) {
  const limit = k.others.MAX_TOOLTIP_CARTA_PORTE_SHOW;
  const key = `${k.storageKeys.FIRST_TIME_TOOLTIP_CARTAPORTE}-${brand?.id}`;
  // The field name is stored data.
  const stored = (await readJson<{ countFistTime?: number }>(key))?.countFistTime;
  // With a limit of 3, a brand's first map stores 3 and passes the check below; the second stores
  // 4 and fails it.
  const countFistTime = stored === undefined ? limit : stored + 1;
  // The count is written whatever cartaPorte says, so a first map without it uses up the tip too.
  await storage.set(key, JSON.stringify({ countFistTime }));
  return countFistTime <= limit && cartaPorte === true;
}

/** The map's one-time tips, followed by the notice that the order needs a PIN. */
export function useMapTour({ mode, batch, order, isOver }: Leg) {
  const [steps, setSteps] = useState({ fullRoute: false, cartaPorte: false, geofence: false });
  const [isPinNoticeShown, setPinNoticeShown] = useState(false);

  // A tour without steps stops as soon as it starts.
  const tour = useTour({
    onStop() {
      const record = recordOf(order);
      setPinNoticeShown(hasCustomerPin(order, record) && !record?.startedNavigation);
    },
  });

  const { showTooltips } = useStable({
    async showTooltips() {
      if (isOver) return;
      const { INSTRUCTIONS_BATCHING_DELIVERY_SHOWED, GEOFENCE_TOOLTIP_MAP } = k.storageKeys;
      const hasRoute = mode !== 'toStore' && batch.length > 1;
      const hasGeofence = geofenceSettingsOf(order).isEnabled === true;
      // Each && tests the order before isFirstTime runs, so a tip that does not apply leaves its
      // marker unset for a later order.
      setSteps({
        fullRoute: hasRoute && (await isFirstTime(INSTRUCTIONS_BATCHING_DELIVERY_SHOWED)),
        cartaPorte: await isCartaPorteTipDue(order),
        geofence: hasGeofence && (await isFirstTime(GEOFENCE_TOOLTIP_MAP)),
      });
      tour.start(TOUR_DELAY_MS);
    },
  });
  useEffect(() => void showTooltips(), [showTooltips]);

  return { steps, isPinNoticeShown, closePinNotice: () => setPinNoticeShown(false) };
}
