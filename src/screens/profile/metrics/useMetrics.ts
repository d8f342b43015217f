/*
 * Fetches the signed-in worker's metrics and keeps them as display items. The effect starts a
 * request once there is a user id; its answer passes through `metricItemsOf` into state, while a
 * failure goes to the error tracker and the session and leaves the state alone.
 */
import { useEffect, useState } from 'react';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { analyticsTrack } from '@/services/analytics';
import { getRequestApiClient } from '@/services/api/clients';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { useSession } from '@/services/session';
import { type MetricItem, metricItemsOf, type UserMetrics } from './metricRules';

/** The worker's performance metrics, loaded once per worker. */
export function useMetrics(): MetricItem[] {
  const { userId, updateError } = useSession();
  const [metrics, setMetrics] = useState<MetricItem[]>([]);
  const requests = useLatestRequest();

  const { getMetrics } = useStable({
    async getMetrics() {
      const isLatest = requests.begin();
      const { data, error, traceId } = await getRequestApiClient<UserMetrics | null>(
        `${k.api.QMETRICS}${userId}?consumer_name=app`,
      );
      if (!isLatest()) return;
      if (error) {
        // The report's name is data: dashboards filter by it.
        errorTrack(new Error('retrieve-transactions'), { error, traceId });
        updateError({ ...error, traceId });
        return;
      }
      // A null body, a missing or empty list and a null first entry all stop here, with the shown
      // metrics unchanged.
      const entry = data?.metrics?.[0];
      if (!entry) return;
      const items = metricItemsOf(entry);
      setMetrics(items);
      if (items.length > 0) analyticsTrack('VIEW_METRICS', { source: 'PROFILE_SCREEN' });
    },
  });

  useEffect(() => {
    if (userId) void getMetrics();
    // Cleanup on a new user id or on unmount, so that an answer still under way is not applied.
    return requests.cancel;
  }, [userId, getMetrics, requests]);

  return metrics;
}
