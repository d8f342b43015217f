/*
 * Counts, for each worker, the arrivals that came sooner after departure than the delivery
 * distance allows, and answers with the alert to show. The departure time comes from
 * world.progress, and the running count is kept in world.fastTrackAlerts.
 */
import type { FastifyInstance } from 'fastify';
import { callerMatching } from '../../http/caller';
import { badRequest } from '../../http/refusal';
import { record, text } from '../../http/values';
import { under } from '../../paths';
import { hour } from '../../world/time';
import type { World } from '../../world/world';

const MAX_ALERTS = 3;
/** Nobody averages more than this through the city. */
const MAX_KM_PER_HOUR = 60;

/**
 * Counts up to 2 give a warning, 3 gives danger, and 4 or more give review.
 */
const alertTypeOf = (count: number) =>
  count < MAX_ALERTS ? 'warning' : count === MAX_ALERTS ? 'danger' : 'review';

/** Flags arrivals that come too soon after the start of the route. */
export function scoringRoutes(app: FastifyInstance, world: World) {
  app.post<{ Params: { userId: string } }>(
    under('api', 'scoring/users/:userId/compute'),
    (request) => {
      const { userId } = callerMatching(world, request, request.params.userId).profile;
      const body = record(request.body);
      if (body.type !== 'FAST_TRACK') throw badRequest('unknown_scoring_type');
      const task = world.tasks.getOrThrow(text(body.questId));

      const departure = world.progress.find(
        ({ questId, status }) => questId === task.id && status === 'ENROUTE_TO_DROPOFF',
      );
      // The distance is in kilometres: 30 km at 60 km/h takes at least half an hour. A task
      // without a distance gives 0, which no elapsed time falls below.
      const fastestMs = ((task.deliveryDistance ?? 0) / MAX_KM_PER_HOUR) * hour;
      // Without a recorded departure there is nothing to measure from, so no alert is raised.
      const showAlert = !!departure && Date.now() - departure.at < fastestMs;
      const count = (world.fastTrackAlerts.get(userId) ?? 0) + (showAlert ? 1 : 0);
      world.fastTrackAlerts.set(userId, count);
      return {
        showAlert,
        alertType: alertTypeOf(count),
        totalCurrentAlerts: count,
        totalAlerts: MAX_ALERTS,
      };
    },
  );
}
