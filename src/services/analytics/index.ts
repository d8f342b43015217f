/*
 * Passes analytics calls to a vendor client that is imported on first opening. Task events are
 * first given their properties by `analyticsTaxonomies` and then take the same route through
 * `analyticsTrack` as plain events.
 */
import { lazyClient } from '@/lib/lazyClient';
import { type Quest } from '@/model/Quest';
import { type UserProfile } from '@/model/User';
import { k } from '@/services/config';
import { taskEventProperties } from './taskEventProperties';

const client = lazyClient(async () => {
  const { analytics } = await import('@/platform/vendors/analytics');
  await analytics.start(k.servicesKeys.AMPLITUDE, k.api.ANALYTICS_URL);
  return analytics;
});

/** Loads the analytics client and flushes the queued events. */
export const startAnalytics = client.open;

export function analyticsTrack(eventName: string, properties?: object | null): void {
  // Read before queueing, because the callback below may run much later, when the client has
  // loaded.
  const time = Date.now();
  // `||` turns null into undefined, so the client receives no properties at all.
  client.use((analytics) => analytics.track(eventName, properties || undefined, time));
}

export const analyticsTaxonomies = (
  quest: Quest,
  eventName: string,
  source: string | undefined,
  extra?: object | null,
): void => analyticsTrack(eventName, taskEventProperties(quest, source, extra, Date.now()));

export const analyticsIdentify = (user: UserProfile): void =>
  client.use((analytics) => analytics.identify(user.phone ?? '', user));

export const analyticsStopTracking = (): void => client.use((analytics) => analytics.forget());
