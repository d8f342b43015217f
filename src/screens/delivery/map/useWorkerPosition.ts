import { useEffect, useState } from 'react';
import { useStable } from '@/lib/useStable';
import { type Coordinates } from '@/model/wire';
import { tellLocationIsOff } from '@/screens/orders-handler/shared/position';
import { evaluateFlag, featureFlags, getCurrentLocation } from '@/utils';

/** The worker's position on the way to the store: located at the start, and again on request. */
export function useWorkerPosition(isNeeded: boolean) {
  const [position, setPosition] = useState<Coordinates>();
  const [isLocating, setLocating] = useState(false);

  const { locate } = useStable({
    async locate(): Promise<Coordinates | 'mocked' | undefined> {
      setLocating(true);
      const result = await getCurrentLocation().catch(() => null);
      setLocating(false);
      if (result === undefined) tellLocationIsOff();
      if (!result) return undefined;
      const { latitude, longitude, mocked } = result.location;
      if (mocked && !evaluateFlag(featureFlags.MOCK_GPS)) return 'mocked';
      setPosition({ latitude, longitude });
      return { latitude, longitude };
    },
  });

  useEffect(() => {
    if (isNeeded) void locate();
  }, [isNeeded, locate]);

  return { position, isLocating, locate };
}
