/*
 * Lists the caller's booked shifts at a store, gives the store's calendar settings, and lets a
 * developer fill up free places. Shifts are ordinary entries of `world.tasks` whose times sit in
 * `reservationInfo`, so a sell-out shows in the same task list that the other routes read. The
 * settings come from `shiftPlans` instead, keyed by the numeric store id.
 */
import type { FastifyInstance } from 'fastify';
import { caller, callerMatching } from '../http/caller';
import { forbidden, notFound } from '../http/refusal';
import { number, record, text } from '../http/values';
import { under } from '../paths';
import { bookForStranger, isShift, shiftPlans } from '../world/shifts';
import type { World } from '../world/world';

type Reservations = {
  Params: { userId: string };
  Querystring: { store_id?: string; now?: string };
};
type Settings = { Querystring: { user_id?: string; store_id?: string } };

/** A worker's shifts at a store, and each store's booking settings. */
export function shiftRoutes(app: FastifyInstance, world: World) {
  app.get<Reservations>(under('api', 'api/reservations/users/:userId'), (request) => {
    const { userId } = caller(world, request).profile;
    if (userId !== request.params.userId) throw forbidden();
    const { store_id: storeId } = request.query;
    // Collects the store's shifts of all workers first, to tell a store without shifts from one
    // where the caller has booked none; the latter gets "success" with an empty list. Without
    // `store_id` nothing matches, as `String()` returns a string even for undefined.
    const shiftsHere = world.tasks
      .all()
      .filter((task) => task.type === 'RESERVATION' && String(task.store?.id) === storeId);
    // Most stores have no shifts: their tasks are open to anyone.
    if (!shiftsHere.length) return { status: 'not_available', data: [] };
    const now = Date.now();
    // Slots separate date and time with a space; the "T" makes them ISO strings, read in the
    // server's time zone. A missing time becomes NaN, which fails every comparison, so a shift
    // without an end is dropped.
    const time = (slot?: string | null) => new Date((slot ?? '').replace(' ', 'T')).getTime();
    // The end is exclusive. A shift from 09:00 to 13:00 is listed at 08:00 only without
    // `now=true`, at 11:00 either way, and at 13:00 not at all.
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

  app.get<Settings>(under('api', 'api/reservations/settings'), (request) => {
    callerMatching(world, request, request.query.user_id);
    const plan = shiftPlans.get(Number(request.query.store_id));
    if (!plan) throw notFound('This store offers no shifts');
    return { calendar_days_visible: plan.daysVisible, messages: plan.messages };
  });

  /** {storeId, date?}: other workers take the free places, of one day ("YYYY-MM-DD") or of all. */
  app.post('/dev/sell-out', (request) => {
    const { storeId, date } = record(request.body);
    // Slot times start with their date, so a prefix test selects the day.
    const taken = world.tasks
      .all()
      .filter(
        (task) => isShift(task) && task.status === 'OPEN' && task.store?.id === number(storeId),
      )
      .filter((task) => task.reservationInfo?.slotStartTime?.startsWith(text(date)))
      .map(bookForStranger);
    return { taken: taken.length };
  });
}
