import { goldWorkerId } from './accounts/ranking';
import { brands, placeOf } from './city';
import { task, type Task } from './defaultTasks';
import { day, hour, localSlot, utc } from './time';

type Hours = [from: number, to: number];

type ShiftPlan = {
  hours: Hours[];
  /** How many days after today can be booked. */
  daysVisible: number;
  /** The booking warning, by language. */
  messages: Record<string, string>;
};

/** The stores that offer shifts, by id. */
export const shiftPlans = new Map<number, ShiftPlan>([
  [
    2,
    {
      hours: [
        [9, 13],
        [13, 17],
        [17, 21],
      ],
      daysVisible: 5,
      messages: {
        es: 'Llega 10 minutos antes y cancela con al menos 12 horas de anticipación.',
        en: 'Arrive 10 minutes early, and cancel at least 12 hours ahead.',
        'pt-BR': 'Chegue 10 minutos antes e cancele com pelo menos 12 horas de antecedência.',
      },
    },
  ],
  [
    9,
    {
      hours: [
        [10, 14],
        [14, 18],
        [18, 22],
      ],
      daysVisible: 2,
      messages: {
        es: 'Preséntate con tu credencial en la entrada de personal.',
        en: 'Show your ID at the staff entrance.',
        'pt-BR': 'Apresente sua credencial na entrada de funcionários.',
      },
    },
  ],
]);

const PLACES_PER_SLOT = 3;
const DAYS_OFFERED = 7;
const SOLD_OUT = { storeId: 2, daysAhead: 3 };

export const isShift = ({ type }: Task) => type === 'RESERVATION';

const twelveHour = (hour: number) => `${hour % 12 || 12}:00${hour < 12 ? 'am' : 'pm'}`;

/** One place in a slot. The first one's id is "<store id>-shift-<days ahead>-<start hour>". */
function shift(storeId: number, ahead: number, [from, to]: Hours, seat: number, now: number): Task {
  const place = placeOf(storeId);
  if (!place) throw new Error(`No store has the id ${storeId}`);
  const midnight = new Date(now + ahead * day);
  midnight.setHours(0, 0, 0, 0);
  const name = `shift-${ahead}-${from}${seat > 1 ? `-${seat}` : ''}`;
  const template = {
    department: 'Turno',
    // The app parses the hours from this text to detect overlaps.
    description: `${twelveHour(from)} - ${twelveHour(to)}`,
    brand: brands.solana,
    reward: 0,
    formId: 0,
  };
  return task(place, name, 'RESERVATION', template, now, {
    // The shift screens put the retailer's name in front themselves.
    store: { ...place.store, name: place.store.neighborhood },
    preassignedTo: storeId === 2 && ahead === 1 && seat === 1 ? '1002' : undefined,
    // The app shows `endDate` in the worker's time zone, where midnight can be the day before.
    cycle: { startDate: utc(midnight.getTime()), endDate: utc(midnight.getTime() + 12 * hour) },
    reservationInfo: {
      id: `${storeId}-${ahead}-${from}`,
      slotStartTime: localSlot(midnight, from),
      slotEndTime: localSlot(midnight, to),
      slotCode: `S${from}`,
    },
  });
}

/** Books a place for somebody who is not a test worker. */
export const bookForStranger = (place: Task): Task =>
  Object.assign(place, { status: 'RESERVED', reservation: { userId: 'stranger' } });

const upTo = (count: number) => Array.from({ length: count }, (_, index) => index);

export function defaultShifts(now: number): Task[] {
  const offered = [...shiftPlans].flatMap(([storeId, { hours }]) =>
    upTo(DAYS_OFFERED).flatMap((ahead) => {
      const places = hours.flatMap((slot) =>
        upTo(PLACES_PER_SLOT).map((index) => shift(storeId, ahead, slot, index + 1, now)),
      );
      const isSoldOut = storeId === SOLD_OUT.storeId && ahead === SOLD_OUT.daysAhead;
      return isSoldOut ? places.map(bookForStranger) : places;
    }),
  );
  const worked = [
    shift(2, -6, [9, 13], 1, now),
    shift(9, -3, [14, 18], 1, now),
    shift(2, -2, [17, 21], 1, now),
  ].map((past): Task => ({ ...past, status: 'APPROVED', reservation: { userId: goldWorkerId } }));
  return [...offered, ...worked];
}

/** A store's list shows each slot once: the worker's own place, or else a free one. */
export function oneTaskPerSlot(tasks: Task[], userId: string): Task[] {
  const shownFor = ({ reservationInfo }: Task) => {
    const places = tasks.filter((other) => other.reservationInfo?.id === reservationInfo?.id);
    return (
      places.find(({ reservation }) => reservation?.userId === userId) ??
      places.find(({ status }) => status === 'OPEN')
    );
  };
  return tasks.filter((listed) => !isShift(listed) || shownFor(listed) === listed);
}
