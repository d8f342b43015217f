import { useEffect, useState } from 'react';
import { featureFlags, flagsReady, validateTreatmentByCountry } from '@/services/flags';

/**
 * Whether the country's onboarding goes on to the store choice; read again at each `step`.
 * Undefined until the worker's flags have loaded, as right after a login they would read as off.
 */
export function usePhase3Flag(country: string | undefined, step?: string): boolean | undefined {
  const [isOn, setOn] = useState<boolean>();
  useEffect(() => {
    if (!country) return;
    let isCurrent = true;
    void flagsReady().then(() => {
      if (!isCurrent) return;
      setOn(validateTreatmentByCountry(featureFlags.ONBOARDING_REVAMP_PHASE_3, country));
    });
    return () => {
      isCurrent = false;
    };
  }, [country, step]);
  return isOn;
}
