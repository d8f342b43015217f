/*
 * Serves a worker's reservation rank, the figures of the past week and the requirements of the
 * ranks, plus a development route that sets a rank. The per-phone routes first check that the
 * number in the path is the caller's own, then look up the ranking by user id. The level decides
 * both the booking limit and which canned history fills the days before today, so changing a level
 * also changes the reported rate. Only today's figures come from the task list.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { caller } from '../http/caller';
import { badRequest, forbidden, notFound } from '../http/refusal';
import { record, text } from '../http/values';
import { paths, under } from '../paths';
import { changeLevel, levelLimits, levels, pastWeeks, rankingOf } from '../world/accounts/ranking';
import { isShift } from '../world/shifts';
import { day } from '../world/time';
import { workerByPhone, type World } from '../world/world';

type ByPhone = { Params: { phone: string } };

/**
 * In the order of `Date.getDay()`, where 0 is Sunday, because `weekOf` uses that number as the
 * index.
 */
const weekdays = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'];
/**
 * The reactivation day counts Sunday as 7, unlike `getDay()`, so this value is no index into
 * `weekdays`.
 */
const SUNDAY = 7;

/**
 * Each entry is level, required percentage and compliance note. BLOCKED has no entry, so the list
 * of ranks leaves it out. `as const` keeps the level names literal, which lets them index
 * `levelLimits`.
 */
const demands = [
  ['GOLD', 95, 'Durante dos semanas seguidas'],
  ['SILVER', 80, ''],
  ['BRONZE', 60, 'Por debajo del 60 % se bloquean tus reservas'],
] as const;

/** Ranking (fulfilment rate and reservation limits) and referral info. */
export function rankingRoutes(app: FastifyInstance, world: World) {
  // The path's number is only compared, never used for a lookup: the handlers go on with the
  // worker that the request itself identifies. Trimming and then adding the plus makes " 5255" and
  // "+5255" equal.
  const callerWithPhone = (request: FastifyRequest<ByPhone>) => {
    const worker = caller(world, request);
    // The app does not encode the number's plus sign, which some servers decode as a space.
    if (request.params.phone.trim().replace(/^\+?/, '+') !== worker.profile.phone)
      throw forbidden();
    return worker;
  };

  app.get<ByPhone>(under('api', `${paths.USER_RANKING}:phone`), (request) => {
    const { userId } = callerWithPhone(request).profile;
    const ranking = rankingOf(world, userId);
    const { level, change = null, isUnannounced = false } = ranking;
    // Cleared after the flag was copied out above, so this response still carries the old value
    // and the modal is announced once.
    ranking.isUnannounced = false;
    // Holding a task is not enough to count as `reserved`: shifts and tasks in other states are
    // left out.
    const held = world.tasks.heldBy(userId);
    return {
      rankTitle: level,
      limitOfBookings: levelLimits[level],
      reserved: held.filter((task) => task.status === 'RESERVED' && !isShift(task)).length,
      completed: weekOf(world, userId).completedTasks,
      isBlocked: level === 'BLOCKED',
      levelStatus: change,
      showRankingModal: isUnannounced,
    };
  });

  app.get<ByPhone>(under('api', `${paths.USER_RANKING}:phone${paths.USER_SUMMARY}`), (request) => {
    const { userId } = callerWithPhone(request).profile;
    const { level } = rankingOf(world, userId);
    const isBlocked = level === 'BLOCKED';
    return {
      rewardLevel: level,
      isBlocked,
      reactivationDay: isBlocked ? SUNDAY : null,
      reactivationTime: isBlocked ? '21:00' : null,
      ...weekOf(world, userId),
    };
  });

  app.get(under('api', paths.USER_RANKS), (request) => {
    caller(world, request);
    return demands.map(([rewardLevel, percent, compliance]) => ({
      rewardLevel,
      reservationsAvailable: levelLimits[rewardLevel],
      requirements: `cumple el ${percent} % de tus reservas`,
      compliance,
    }));
  });

  /** {phone, level} */
  app.post('/dev/level', (request) => {
    const body = record(request.body);
    const worker = workerByPhone(world, text(body.phone));
    if (!worker) throw notFound('No worker has this number');
    // `find` instead of `includes`, because it turns the unchecked body value into a typed level.
    const level = levels.find((candidate) => candidate === body.level);
    if (!level) throw badRequest(`level is one of ${levels.join(', ')}`);
    return changeLevel(world, worker.profile.userId, level);
  });
}

/** The last seven days. Today counts the tasks that were handed in since the backend started. */
function weekOf(world: World, userId: string) {
  const today = [countFinished(world, userId), 0] as const;
  // Pairs of kept and missed tasks, oldest first. Today must stay last, since `dateOf` derives
  // each date from the position.
  const days = [...pastWeeks[rankingOf(world, userId).level], today];
  // With seven entries, index 6 is now and index 0 is six days ago.
  const dateOf = (index: number) => new Date(Date.now() - (days.length - 1 - index) * day);
  // The en-GB format is day/month/year with two-digit day and month, so the first five characters
  // are like "05/03".
  const dayAndMonth = (date: Date) => date.toLocaleDateString('en-GB').slice(0, 5);
  const completedTasks = days.reduce((sum, [kept]) => sum + kept, 0);
  const unfulfilledTasks = days.reduce((sum, [, missed]) => sum + missed, 0);
  // The rate is a whole percentage: 18 kept and 2 missed tasks give round(1800 / 20) = 90.
  return {
    startDate: dayAndMonth(dateOf(0)),
    endDate: dayAndMonth(new Date()),
    fulfillmentRate: Math.round((100 * completedTasks) / (completedTasks + unfulfilledTasks)),
    completedTasks,
    unfulfilledTasks,
    summary: days.map(([kept, missed], index) => ({
      weekday: weekdays[dateOf(index).getDay()],
      date: String(dateOf(index).getDate()),
      completedTasks: kept,
      unfulfilledTasks: missed,
      totalTasks: kept + missed,
    })),
  };
}

function countFinished(world: World, userId: string): number {
  // A task counts as soon as it is handed in, before its review ends.
  const ended = ['REVIEWING', 'APPROVED'];
  return world.tasks
    .all()
    .filter((task) => !isShift(task))
    .filter((task) => task.reservation?.userId === userId && ended.includes(task.status)).length;
}
