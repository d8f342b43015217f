/*
 * Loads a country's form choices when the hook mounts and whenever the country changes. One state
 * value drives the result, so data, loading and retry exclude each other. `retry` exists only
 * after a failure, which suits the `onRetry` of `FormArea`.
 */
import { useCallback, useEffect, useState } from 'react';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { type OnboardingChoice, type OnboardingData } from '@/model/Onboarding';
import { errorTrack } from '@/services/errors';
import { alertNetworkError } from './alertNetworkError';
import { getOnboardingData } from './registrationApi';

/**
 * Data exists only in the `ready` state, so a reload or a failure also takes the previous
 * country's choices away.
 */
type State = { kind: 'idle' | 'loading' | 'failed' } | { kind: 'ready'; data: OnboardingData };

export const optionsOf = (choices: readonly OnboardingChoice[] | undefined) =>
  (choices ?? []).map(({ value, caption }) => ({ id: value, value: caption }));

/** The choices of the country's forms. A failure is reported as `errorName`, if given. */
export function useOnboardingData(country: string | undefined, errorName?: string) {
  const [state, setState] = useState<State>({ kind: 'idle' });
  const requests = useLatestRequest();

  const getAnswers = useCallback(async () => {
    // Begins before the country check, so that clearing the country also outdates a load still
    // under way.
    const isLatest = requests.begin();
    if (!country) return setState({ kind: 'idle' });
    setState({ kind: 'loading' });
    const { data, error, traceId } = await getOnboardingData(country);
    // A late reply for an earlier country ends here, without an alert or a report.
    if (!isLatest()) return;
    if (!error) return setState({ kind: 'ready', data });
    setState({ kind: 'failed' });
    alertNetworkError(traceId);
    if (errorName) errorTrack(new Error(errorName), { error, traceId });
  }, [country, errorName, requests]);

  useEffect(() => void getAnswers(), [getAnswers]);

  return {
    data: state.kind === 'ready' ? state.data : undefined,
    isLoading: state.kind === 'loading',
    retry: state.kind === 'failed' ? () => void getAnswers() : undefined,
  };
}
