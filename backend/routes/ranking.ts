import type { FastifyInstance, FastifyRequest } from 'fastify';
import { caller } from '../http/caller';
import { forbidden, notFound } from '../http/refusal';
import { paths, under } from '../paths';
import { reserveLimit } from '../world/tasks';
import { day } from '../world/time';
import type { World } from '../world/world';

type ByPhone = { Params: { phone: string } };
type Reservations = {
  Params: { userId: string };
  Querystring: { store_id?: string; now?: string };
};

const weekdays = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];

/** Ranking (fulfilment rate and reservation limits), shifts and referral info. */
export function rankingRoutes(app: FastifyInstance, world: World) {
  const callerWithPhone = (request: FastifyRequest<ByPhone>) => {
    const worker = caller(world, request);
    // The app does not encode the number's plus sign, which some servers decode as a space.
    if (request.params.phone.trim().replace(/^\+?/, '+') !== worker.profile.phone)
      throw forbidden();
    return worker;
  };

  app.get<ByPhone>(under('api', `${paths.USER_RANKING}:phone`), (request) => {
    const { userId } = callerWithPhone(request).profile;
    const held = world.tasks.heldBy(userId);
    return {
      rankTitle: 'BRONZE',
      limitOfBookings: reserveLimit,
      reserved: held.filter(({ status }) => status === 'RESERVED').length,
      completed: countFinished(world, userId),
      isBlocked: false,
      levelStatus: null,
      showRankingModal: false,
    };
  });

  app.get<ByPhone>(under('api', `${paths.USER_RANKING}:phone${paths.USER_SUMMARY}`), (request) => {
    const { userId } = callerWithPhone(request).profile;
    const completedTasks = countFinished(world, userId);
    const dates = Array.from({ length: 7 }, (_, index) => new Date(Date.now() - (6 - index) * day));
    const text = (date: Date) => date.toISOString().slice(0, 10);
    return {
      rewardLevel: 'BRONZE',
      fulfillmentRate: 100,
      startDate: text(dates[0] as Date),
      endDate: text(dates[6] as Date),
      completedTasks,
      unfulfilledTasks: 0,
      isBlocked: false,
      reactivationDay: null,
      reactivationTime: null,
      summary: dates.map((date, index) => {
        const done = index === 6 ? completedTasks : 0;
        return {
          weekday: weekdays[date.getDay()],
          date: text(date).slice(8),
          completedTasks: done,
          unfulfilledTasks: 0,
          totalTasks: done,
        };
      }),
    };
  });

  app.get(under('api', paths.USER_RANKS), (request) => {
    caller(world, request);
    return [
      { rewardLevel: 'GOLD', reservationsAvailable: 15, requirements: '95 %', compliance: '' },
      { rewardLevel: 'SILVER', reservationsAvailable: 10, requirements: '80 %', compliance: '' },
      {
        rewardLevel: 'BRONZE',
        reservationsAvailable: reserveLimit,
        requirements: '60 %',
        compliance: '',
      },
    ];
  });

  app.get<Reservations>(under('api', 'api/reservations/users/:userId'), (request) => {
    const { userId } = caller(world, request).profile;
    if (userId !== request.params.userId) throw forbidden();
    const { store_id: storeId } = request.query;
    const shiftsHere = world.tasks
      .all()
      .filter((task) => task.type === 'RESERVATION' && String(task.store?.id) === storeId);
    // Most stores have no shifts: their tasks are open to anyone.
    if (!shiftsHere.length) return { status: 'not_available', data: [] };
    const now = Date.now();
    const time = (slot?: string | null) => new Date((slot ?? '').replace(' ', 'T')).getTime();
    const shifts = shiftsHere
      .filter((task) => task.status === 'RESERVED' && task.reservation?.userId === userId)
      .flatMap(({ reservationInfo }) => (reservationInfo ? [reservationInfo] : []))
      .filter(({ slotStartTime, slotEndTime }) =>
        request.query.now === 'true'
          ? time(slotStartTime) <= now && now < time(slotEndTime)
          : now < time(slotEndTime),
      );
    return {
      status: 'success',
      data: shifts.map(({ id, slotStartTime, slotEndTime, slotCode }) => ({
        id,
        slot_start_time: slotStartTime,
        slot_end_time: slotEndTime,
        slot_code: slotCode,
      })),
    };
  });

  app.get<{ Querystring: { hasReferralCode?: string } }>(
    under('profile', paths.REFERRALS_INFO),
    (request) => {
      const { referralCode } = caller(world, request).profile;
      // A worker without a referral code may still have been referred by someone else.
      if (request.query.hasReferralCode === 'true' && !referralCode) throw notFound('no_campaign');
      return {
        campaignActive: true,
        referrerRewardAmount: 150,
        refereeRewardAmount: 100,
        referrerName: null,
        daysToComplete: 30,
        totalApprovedTasks: 0,
        minTasksToGetBonus: 10,
        minTasksToRefer: 5,
      };
    },
  );
}

function countFinished(world: World, userId: string): number {
  const ended = ['REVIEWING', 'APPROVED'];
  return world.tasks
    .all()
    .filter((task) => task.reservation?.userId === userId && ended.includes(task.status)).length;
}
