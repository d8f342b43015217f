/*
 * Turns one position reading into the flags isLocating and isNearStore. A missing order, a failed
 * lookup, an absent fix and a mocked fix without the MOCK_GPS flag all end as 'far'.
 */
import { useEffect, useState } from 'react';
import { type Quest } from '@/model/Quest';
import { evaluateFlag, featureFlags, getCurrentLocation } from '@/utils';
import { isAtStore } from '../map/mapRules';
import { storePosition } from '../shared/dropOff';

/** Locates the worker once, on mount, if there is an order whose store is still to be reached. */
export function useNearStore(orderToCollect: Quest | undefined) {
  // Kept from the first render, so a later change of the argument neither repeats the lookup nor
  // alters the result.
  const [order] = useState(orderToCollect);
  const [state, setState] = useState<'locating' | 'near' | 'far'>(order ? 'locating' : 'far');

  useEffect(() => {
    if (!order) return;
    void getCurrentLocation()
      .catch(() => undefined)
      .then((result) => {
        const fix = result?.location;
        const isTrusted = fix && (!fix.mocked || evaluateFlag(featureFlags.MOCK_GPS));
        if (!isTrusted) return setState('far');
        storePosition(fix);
        setState(isAtStore(order, fix) ? 'near' : 'far');
      });
  }, [order]);

  return { isLocating: state === 'locating', isNearStore: state === 'near' };
}
