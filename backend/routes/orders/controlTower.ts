/*
 * Keeps track of which workers are checked in and where, passes order invitations through their
 * states, and assigns orders directly. Handlers match the caller with the user id in the request,
 * then read or change the shared controlTower state. A check-in has to come first for checkout and
 * presence changes, because both get their record through checkinOf. Accepting an invitation is
 * answered at once, while a timer settles the outcome afterwards.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { caller, callerMatching } from '../../http/caller';
import { conflict, notFound, Refusal } from '../../http/refusal';
import { number, record, text, type Json } from '../../http/values';
import { paths, under } from '../../paths';
import { clusters, placeOf } from '../../world/city';
import type { CheckinPlace } from '../../world/controlTower';
import { assign, resolveAcceptance } from '../../world/offers';
import { isOrder, questFor } from '../../world/tasks';
import { emit, workerByPhone, type World } from '../../world/world';

/** The outcome of an accepted invitation arrives on the channel, not in the HTTP response. */
const DECISION_DELAY_MS = 300;

export function controlTowerRoutes(app: FastifyInstance, world: World) {
  const { controlTower, tasks } = world;
  // The template type admits only keys of paths that start with CONTROL_TOWER_, so a mistyped key
  // fails to compile.
  const path = (key: `CONTROL_TOWER_${string}` & keyof typeof paths) =>
    under('api', paths[key] as string);

  /** The request's check-in, or 404, which the app treats as "checked out". */
  const checkinOf = (request: FastifyRequest) => {
    // The lookup takes both the user and the place, so the body must name the place as well as the
    // worker.
    const body = record(request.body);
    const { userId } = callerMatching(world, request, body.userId).profile;
    const checkin = controlTower.checkinAt(userId, parsePlace(body));
    if (!checkin) throw notFound('The worker is not checked in');
    return checkin;
  };

  // Tells each checked-in worker that the summary changed. The event has an empty payload; the
  // figures come from the summary route below.
  const broadcastSummary = () =>
    controlTower.checkins.forEach(({ userId }) => emit(world, userId, 'summary_user', {}));

  app.post(path('CONTROL_TOWER_CHECKIN'), (request) => {
    const body = record(request.body);
    const { userId } = callerMatching(world, request, body.userId).profile;
    const place = parsePlace(body);
    // A cluster id decides alone when there is one. With neither id, store 0 is looked up.
    const isKnown = place.clusterId
      ? clusters.some(({ id }) => id === place.clusterId)
      : placeOf(place.storeId ?? 0);
    if (!isKnown) throw notFound('The store does not exist');
    const checkin = controlTower.checkIn(userId, place);
    broadcastSummary();
    return checkin;
  });

  app.post(path('CONTROL_TOWER_CHECKIN_INFO'), checkinOf);

  app.post(path('CONTROL_TOWER_CHECKOUT'), (request) => {
    const { userId } = checkinOf(request);
    // Only an order in progress blocks checkout. An order that is merely reserved, or a task of
    // another kind, does not.
    if (tasks.heldBy(userId).some((task) => isOrder(task) && task.status === 'IN_PROGRESS')) {
      throw conflict('QUEST_IN_PROGRESS', 'An order is still in progress');
    }
    // The check-in is removed before the broadcast, so the worker who leaves gets no event and the
    // others read a count without them.
    controlTower.checkins.delete(userId);
    broadcastSummary();
    return { checkedOut: true };
  });

  for (const [key, presence] of [
    ['CONTROL_TOWER_USER_BUSY', 'busy'],
    ['CONTROL_TOWER_USER_READY', 'ready'],
    ['CONTROL_TOWER_USER_BACK_STORE', 'back_to_store'],
  ] as const) {
    // The presence is written onto the check-in that checkinOf returns, and that same object is
    // the response.
    app.post(path(key), (request) => Object.assign(checkinOf(request), { presence }));
  }

  app.get<{ Params: { userId: string } }>(
    under('api', 'control-tower/api/user/list-active-invitations/:userId'),
    (request) =>
      controlTower.active(callerMatching(world, request, request.params.userId).profile.userId),
  );

  for (const [key, state] of [
    ['CONTROL_TOWER_ACCEPT_INVITATION', 'accepted'],
    ['CONTROL_TOWER_REJECT_INVITATION', 'rejected'],
    ['CONTROL_TOWER_TIMEOUT_INVITATION', 'ignored'],
  ] as const) {
    // Each route closes over its own state, so one handler serves all three answers and the URL
    // alone decides which is recorded.
    app.post(path(key), (request) => {
      const body = record(request.body);
      const { userId } = callerMatching(world, request, body.userId).profile;
      const questId = text(body.questId);
      const invitation = controlTower.respond(userId, questId, state, record(body.metadata));
      if (!invitation) throw new Refusal(404, { error: ':not_found' });
      // Only an acceptance has an outcome to wait for. The timer starts after respond has found
      // the invitation, and the HTTP response does not wait for it.
      if (state === 'accepted')
        setTimeout(() => resolveAcceptance(world, userId, questId), DECISION_DELAY_MS);
      return { status: state };
    });
  }

  app.get<{ Params: { reference: string }; Querystring: { userId?: string } }>(
    under('api', `${paths.CONTROL_TOWER_QUEST_WS}:reference`),
    (request) => {
      const worker = callerMatching(world, request, request.query.userId);
      const { reference } = request.params;
      // The reference may be a batch's, which can match several tasks; the first one stands for
      // them all. An unknown reference gives null data, not a 404.
      const [first] = tasks.byReference(reference);
      if (!first) return { data: null };
      const task = questFor(worker, first);
      // A batch is returned as its first order, with the batch's id and total reward.
      const rewardAmount = first.batching?.totalRewardAmount ?? first.rewardAmount;
      // For a batch of three orders worth 50 each with a total of 150, a BTCH reference returns
      // the first order with the batch's id and 150. Asked for by its own id, the same order keeps
      // its own id and 50.
      return {
        data: reference.startsWith('BTCH') ? { ...task, id: reference, rewardAmount } : task,
      };
    },
  );

  app.get<{ Params: { userId: string } }>(
    under('api', 'control-tower/api/user/summary/:userId/:room'),
    (request) => {
      const { userId } = callerMatching(world, request, request.params.userId).profile;
      // The invitation counts cover this worker only, in whatever state the invitations are,
      // whereas users_checked_in counts all workers.
      const own = controlTower.invitations.filter((invitation) => invitation.userId === userId);
      return {
        users_checked_in: controlTower.checkins.size,
        sent_count: own.length,
        accepted_count: own.filter(({ state }) => state === 'accepted').length,
      };
    },
  );

  app.post(path('CONTROL_TOWER_ASSIGN'), (request) => {
    // This call only requires a valid caller. The order goes to the worker with the given phone
    // number, who may be someone else.
    caller(world, request);
    const body = record(request.body);
    const worker = workerByPhone(world, text(body.phoneNumber));
    if (!worker) {
      const errors = { errorCode: 'USER_NOT_FOUND', detail: 'No worker has this phone number' };
      throw new Refusal(404, { errors });
    }
    assign(world, worker.profile.userId, text(body.questId));
    return { status: 'assigned' };
  });
}

function parsePlace(body: Json): CheckinPlace {
  // An id of 0 or one that is not a number becomes undefined. The result holds a cluster or a
  // store, never both: clusterId 4 with storeId 2 gives only { clusterId: 4 }.
  const clusterId = number(body.clusterId) || undefined;
  return clusterId ? { clusterId } : { storeId: number(body.storeId) || undefined };
}
