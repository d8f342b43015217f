/*
 * Keeps the progress and the data of one list request, reporting failures to error tracking and to
 * the user. The training screens share it and must pass a memoized request, since a new function
 * starts a new load.
 */
import { useCallback, useEffect, useState } from 'react';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { type ApiResult } from '@/services/api/clients';
import { alertServerError } from '@/services/device/alerts';
import { errorTrack } from '@/utils';

type State<Data> = { progress: 'loading' | 'failed' | 'ready'; data?: Data | null };

/** Runs `request` on mount, when it changes and on `reload`. `data` is the last successful one. */
export function useTrainingList<Data>(request: () => Promise<ApiResult<Data>>) {
  const [state, setState] = useState<State<Data>>({ progress: 'loading' });
  const requests = useLatestRequest();

  const load = useCallback(() => {
    // Marks this run as the latest before the request starts; the answer of an older run changes
    // no state and raises no alert.
    const isLatest = requests.begin();
    void request().then(({ data, error, traceId }) => {
      if (!isLatest()) return;
      if (!error) return setState({ progress: 'ready', data });
      // Spreads the last state so that data from an earlier success survives the failure.
      setState((last) => ({ ...last, progress: 'failed' }));
      errorTrack(new Error('retrieve-courses'), { error, traceId });
      alertServerError(traceId);
    });
  }, [request, requests]);
  useEffect(load, [load]);

  // Sets loading by hand because load does not; the first load needs no such step, as the initial
  // state is loading already.
  const reload = useCallback(() => {
    setState((last) => ({ ...last, progress: 'loading' }));
    load();
  }, [load]);

  return { ...state, reload };
}
