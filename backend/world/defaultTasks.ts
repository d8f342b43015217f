import type { Quest, QuestStatus, QuestType } from '../../src/model/Quest';
import type { Brand } from '../../src/model/Store';
import { brands, places, type Place } from './city';
import { customers, order, type Customer } from './orders';
import { day, localSlot, utc } from './time';

/**
 * Orders (`byInvitation`) are offered to checked-in workers; other tasks appear in the store's
 * list.
 */
export type Task = Quest & {
  byInvitation?: boolean;
  /** Listed among this worker's own tasks until somebody books it. */
  preassignedTo?: string;
};

const standardWorkers = [1, 16];
const trainees = [163];

/** The form ids that tasks refer to. */
export const formIds = { audit: 1, shelf: 2, mystery: 3, survey: 4, training: 5, order: 6 };

type TaskTemplate = {
  department: string;
  description: string;
  brand: Brand;
  reward: number;
  formId: number;
};

function task(
  place: Place,
  name: string,
  type: QuestType,
  template: TaskTemplate,
  now: number,
  overrides: Partial<Task> = {},
): Task {
  return {
    id: `${place.store.id}-${name}`,
    type,
    status: 'OPEN',
    meta: {
      task: {},
      store: place.settings,
      brand: { maxSoftReject: 3, cancelEnabled: true, allowAddProducts: true },
      retailer: {},
    },
    createdAt: utc(now - day),
    updatedAt: utc(now - day),
    duration: 30,
    rewardAmount: template.reward,
    batching: null,
    cycle: { startDate: utc(now - day), endDate: utc(now + 3 * day) },
    location: place.location,
    brand: template.brand,
    storeDepartment: template.department,
    store: place.store,
    cartaPorte: false,
    closed: false,
    userTypes: standardWorkers,
    available: true,
    reservationOrder: 0,
    formType: 'QUORVI',
    formInfo: { formId: template.formId, url: '', validQuorviForm: true },
    reservation: null,
    inProgressStatus: '',
    deliveryDistance: 0,
    pickingAndDelivery: null,
    countSoftReject: 0,
    allowSoftReject: true,
    tags: [],
    description: template.description,
    ...overrides,
  };
}

const merchandising = (place: Place, now: number): Task[] => [
  task(place, 'audit', 'MERCHANDISING', audit, now),
  task(place, 'shelf', 'INVENTORY', shelf, now),
  task(place, 'visit', 'MYSTERY_SHOPPER', visit, now),
];

const shelf: TaskTemplate = {
  department: 'Café y té',
  description: 'Cuenta cada producto del anaquel y toma una foto al terminar.',
  brand: brands.nublar,
  reward: 85,
  formId: formIds.shelf,
};
const audit: TaskTemplate = {
  department: 'Limpieza del hogar',
  description: 'Revisa la exhibición, el precio y la caducidad.',
  brand: brands.espuma,
  reward: 60,
  formId: formIds.audit,
};
const visit: TaskTemplate = {
  department: 'Atención al cliente',
  description: 'Compra como cualquier cliente y cuéntanos cómo te atendieron.',
  brand: brands.rondin,
  reward: 120,
  formId: formIds.mystery,
};
const survey: TaskTemplate = {
  department: 'Encuesta de ventas',
  description: 'Pregunta a cinco clientes por sus galletas favoritas.',
  brand: brands.rondin,
  reward: 45,
  formId: formIds.survey,
};
const training: TaskTemplate = {
  department: 'Entrenamiento en tienda',
  description: 'Tu primera tarea, con ayuda paso a paso.',
  brand: brands.bellvo,
  reward: 50,
  formId: formIds.training,
};
const delivery: TaskTemplate = {
  department: 'Pedido a domicilio',
  description: 'Recoge los productos y llévalos al cliente.',
  brand: brands.solana,
  reward: 95,
  formId: formIds.order,
};

const orderTask = (place: Place, number: number, customer: Customer, now: number): Task =>
  task(place, `order-${number}`, 'PICKING_DELIVERY_SHOPPER', delivery, now, {
    byInvitation: true,
    deliveryDistance: 1.8,
    pickingAndDelivery: order(number, customer, now),
    tags: [{ name: 'Frágil', type: 'ORDER', icon: 'alert-circle', priority: 1, variant: 'info' }],
  });

/** A batch of two orders. */
function batch(place: Place, first: number, now: number): Task[] {
  const members = [first, first + 1].map((number, index) =>
    orderTask(place, number, customers[index] as Customer, now),
  );
  const batchId = [`BTCH${first}`, ...members.map(({ id }) => id)].join(',');
  return members.map((member, batchIndex) => ({
    ...member,
    batching: {
      batchId,
      batchSize: members.length,
      batched: true,
      batchIndex,
      totalDeliveryDistance: 3.6,
      totalRewardAmount: 190,
    },
  }));
}

const shiftHours: [number, number][] = [
  [9, 13],
  [13, 17],
  [17, 21],
];

/** Next week's shifts at a store that dispatches orders. */
function shifts(place: Place, now: number): Task[] {
  return Array.from({ length: 7 }, (_, ahead) => {
    const midnight = new Date(now + ahead * day);
    midnight.setHours(0, 0, 0, 0);
    return shiftHours.map(([from, to]) =>
      task(place, `shift-${ahead}-${from}`, 'RESERVATION', shiftTemplate(from, to), now, {
        preassignedTo: ahead === 1 ? '1002' : undefined,
        cycle: { startDate: utc(midnight.getTime()), endDate: utc(midnight.getTime()) },
        reservationInfo: {
          id: `${place.store.id}-${ahead}-${from}`,
          slotStartTime: localSlot(midnight, from),
          slotEndTime: localSlot(midnight, to),
          slotCode: `S${from}`,
        },
      }),
    );
  }).flat();
}

const twelveHour = (hour: number) => `${hour % 12 || 12}:00${hour < 12 ? 'am' : 'pm'}`;

/** The app parses a shift's hours from `description` to detect overlaps. */
const shiftTemplate = (from: number, to: number): TaskTemplate => ({
  department: 'Turno',
  description: `${twelveHour(from)} - ${twelveHour(to)}`,
  brand: brands.solana,
  reward: 0,
  formId: 0,
});

const reservedBy = (userId: string, now: number): Partial<Task> => ({
  status: 'RESERVED' satisfies QuestStatus,
  reservation: { userId, date: utc(now), expirationDate: utc(now + day) },
});

export function defaultTasks(now: number): Task[] {
  const [centro, roma, juarez, condesa, kiosco, ...others] = places as [
    Place,
    Place,
    Place,
    Place,
    Place,
    ...Place[],
  ];
  return [
    ...merchandising(centro, now),
    task(centro, 'survey', 'SALES', survey, now),
    task(centro, 'tasting', 'MERCHANDISING', { ...audit, department: 'Degustación' }, now, {
      ...reservedBy('1002', now),
    }),
    task(centro, 'web', 'OTHERS', { ...survey, department: 'Formulario externo' }, now, {
      formType: 'WEB',
      formInfo: {
        formId: 0,
        url: '/web-form',
        phoneNumberFieldKey: 'phone',
        questFieldKey: 'quest',
        storeFieldKey: 'store',
        validGoogleForm: false,
        validQuorviForm: false,
      },
    }),
    task(centro, 'training', 'Dummy', training, now, { userTypes: trainees }),

    task(roma, 'audit', 'MERCHANDISING', audit, now),
    orderTask(roma, 501, customers[0] as Customer, now),
    orderTask(roma, 502, customers[1] as Customer, now),
    orderTask(roma, 503, customers[2] as Customer, now),
    ...batch(roma, 511, now),
    ...shifts(roma, now),

    ...merchandising(juarez, now),
    task(condesa, 'audit', 'MERCHANDISING', audit, now),
    orderTask(condesa, 521, customers[2] as Customer, now),
    task(kiosco, 'survey', 'CONVENIENCE_STORE', survey, now),
    orderTask(kiosco, 531, customers[2] as Customer, now),
    ...others.flatMap((place) => merchandising(place, now)),
  ];
}
