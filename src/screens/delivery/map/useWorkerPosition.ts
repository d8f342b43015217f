/*
 * Locates the worker when the screen needs a position and again whenever the caller asks. A usable
 * fix is stored through storePosition and kept in state, while a failed attempt returns a string
 * and leaves the previous position in place.
 */
import { useEffect, useState } from 'react';
import { useStable } from '@/lib/useStable';
import { type Coordinates } from '@/model/wire';
import { alertNoPosition, findPosition, type NoPosition } from '@/services/location/findPosition';
import { evaluateFlag, featureFlags } from '@/utils';
import { storePosition } from '../shared/dropOff';

/** The worker's position on the way to the store: located at the start, and again on request. */
export function useWorkerPosition(isNeeded: boolean) {
  const [position, setPosition] = useState<Coordinates>();
  const [isLocating, setLocating] = useState(false);

  const { locate } = useStable({
    async locate(): Promise<Coordinates | 'mocked' | NoPosition> {
      setLocating(true);
      const found = await findPosition();
      setLocating(false);
      // Other failure strings raise no alert here; the caller receives them and decides.
      if (found === 'off') alertNoPosition(found);
      if (typeof found === 'string') return found;
      const { latitude, longitude, mocked } = found;
      // This check comes before both writes, so a mocked fix is neither stored nor shown unless
      // the flag allows it.
      if (mocked && !evaluateFlag(featureFlags.MOCK_GPS)) return 'mocked';
      storePosition(found);
      setPosition({ latitude, longitude });
      return { latitude, longitude };
    },
  });

  useEffect(() => {
    if (isNeeded) void locate();
  }, [isNeeded, locate]);

  return { position, isLocating, locate };
}
