/*
 * Fetches a worker's ranking summary and then the reward levels, one after the other. The summary
 * decides between the loading, failed and loaded states, while the levels are kept apart, so that
 * their absence cannot hide a summary that did load. A retry runs the same sequence again.
 */
import { useEffect, useState } from 'react';
import { type RankLevel, type WeekDayFulfillment } from '@/app-components/rewards/fulfillment';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { type Wire } from '@/model/wire';
import { getRequestApiClient } from '@/services/api/clients';
import { alertServerError } from '@/services/device/alerts';
import { analyticsTrack, k } from '@/utils';

export type UserRankingSummary = Wire<{
  rewardLevel: string;
  fulfillmentRate: number;
  startDate: string;
  endDate: string;
  completedTasks: number;
  unfulfilledTasks: number;
  isBlocked: boolean;
  /** 1 is Monday; anything above 6 is Sunday. */
  reactivationDay: number;
  reactivationTime: string;
  summary: WeekDayFulfillment[];
}>;

type State = { kind: 'loading' | 'failed' } | { kind: 'loaded'; ranking: UserRankingSummary };

/**
 * The fields are picked by name so that the daily summary stays out of the event.
 */
function trackView(ranking: UserRankingSummary) {
  const { unfulfilledTasks, startDate, rewardLevel, reactivationDay, reactivationTime } = ranking;
  const { fulfillmentRate, endDate, completedTasks, isBlocked } = ranking;
  analyticsTrack('view_ranking', {
    unfulfilledTasks,
    startDate,
    rewardLevel,
    reactivationDay,
    reactivationTime,
    fulfillmentRate,
    endDate,
    completedTasks,
    isBlocked,
  });
}

/** Loads the worker's fulfilment and then the levels, whose failure is silent. */
export function useRankingSummary(phone: string) {
  const [state, setState] = useState<State>({ kind: 'loading' });
  // Stays empty until the levels arrive; a retry does not clear levels that are already there.
  const [ranks, setRanks] = useState<readonly RankLevel[]>([]);
  const loads = useLatestRequest();

  const { load } = useStable({
    async load() {
      // One check covers both requests, so a retry also discards the levels of the run before it.
      const isLatest = loads.begin();
      setState({ kind: 'loading' });
      const url = k.api.USER_RANKING + phone + k.api.USER_SUMMARY;
      const { data, error, traceId } = await getRequestApiClient<UserRankingSummary | null>(url);
      if (!isLatest()) return;
      // A null body without an error counts as failed too, but raises no alert and is not tracked.
      setState(data ? { kind: 'loaded', ranking: data } : { kind: 'failed' });
      if (error) return alertServerError(traceId);
      if (data) trackView(data);

      const levels = await getRequestApiClient<RankLevel[]>(k.api.USER_RANKS);
      if (isLatest() && Array.isArray(levels.data)) setRanks(levels.data);
    },
  });

  // An effect may return only a cleanup function, so void drops the promise.
  useEffect(() => void load(), [load]);

  return { state, ranks, onRetry: () => void load() };
}
