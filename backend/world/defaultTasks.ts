/*
 * Builds the tasks a world starts with, all dated relative to the `now` that is passed in. `task`
 * fills in a complete quest from a place and a template, and `buildOrder` goes through it for
 * orders, adding the generated order, the form and the brand settings. `batchOf` takes finished
 * orders and returns copies that carry shared batch data. `defaultTasks` puts the pieces together
 * store by store. The templates are constants below some of the functions that read them, which
 * works because those functions run only after the module has loaded.
 */
import type { FormSchema } from '../../src/model/Form';
import type { PickingAndDelivery, Quest, QuestStatus, QuestType } from '../../src/model/Quest';
import type { Brand } from '../../src/model/Store';
import type { SettingsLevel } from '../../src/model/TaskSettings';
import { merge } from '../http/values';
import { brands, placeOf, places, type Place } from './city';
import {
  basket,
  customers,
  groceries,
  order,
  productOf,
  weeklyShop,
  type Customer,
  type Line,
} from './orders';
import { day, utc } from './time';

/**
 * Orders (`byInvitation`) are offered to checked-in workers; other tasks appear in the store's
 * list.
 */
export type Task = Quest & {
  /**
   * Set by `buildOrder`. `nextOrder` considers only tasks that have this flag and are still OPEN.
   */
  byInvitation?: boolean;
  /** Listed among this worker's own tasks until somebody books it. */
  preassignedTo?: string;
  /** Locked for a worker until the mandatory courses of its brand are done. */
  needsCourses?: boolean;
  /** An order's lines, and any other part of its form that differs from the default. */
  form?: Partial<FormSchema>;
};

/**
 * `task` puts this same array into each result that doesn't override `userTypes`, so replace it
 * for a task instead of changing it in place.
 */
const standardWorkers = [1, 16];
const trainees = [163];

/** The form ids that tasks refer to. */
export const formIds = { audit: 1, shelf: 2, mystery: 3, survey: 4, training: 5, order: 6 };

/**
 * What depends on the kind of work. Whatever depends on the store comes from the `Place` passed
 * beside it.
 */
type TaskTemplate = {
  department: string;
  description: string;
  brand: Brand;
  /**
   * The base pay. `merchandising` adds an amount per store and `buildOrder` one per order number,
   * each on a copy of the template.
   */
  reward: number;
  /**
   * Ends up in `formInfo.formId`, unless the overrides bring a `formInfo` of their own, as
   * `webForm` does.
   */
  formId: number;
};

/**
 * The id joins the store's id and the name, so "order-601" at store 4 becomes "4-order-601".
 * Nothing checks for duplicates: a name may be used only once per store. The overrides are spread
 * last and only one level deep, so an override of `meta` or `formInfo` replaces the whole object,
 * defaults included.
 */
export function task(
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

function merchandising(place: Place, now: number): Task[] {
  // Each store pays a little differently, and the first one the templates' rewards.
  const extra = (((place.store.id - 1) * 4) % 9) * 5;
  // Copies the template, so the shared constants keep their base reward. Store 1 adds 0, store 2
  // adds (4 % 9) * 5 = 20 and store 4 adds (12 % 9) * 5 = 15, so a visit pays 120, 140 and 135
  // there. As 4 and 9 share no factor, ids 1 to 9 get nine different amounts; id 10 starts over at
  // 0.
  const paid = (template: TaskTemplate) => ({ ...template, reward: template.reward + extra });
  return [
    task(place, 'audit', 'MERCHANDISING', paid(audit), now),
    task(place, 'shelf', 'INVENTORY', paid(shelf), now),
    task(place, 'visit', 'MYSTERY_SHOPPER', paid(visit), now),
  ];
}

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

/**
 * Meant for the `overrides` of `task`. Its `formInfo` replaces the one built from the template, so
 * the template's form id doesn't reach the task.
 */
const webForm: Partial<Task> = {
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
};

/**
 * Has to stand below `survey`, because the spread reads it while the module loads. The reward of
 * 45 is inherited from there.
 */
const phoneOrder: TaskTemplate = {
  ...survey,
  department: 'Pedido telefónico',
  description: 'Llama al cliente, confirma su pedido y anótalo en el formulario.',
  brand: brands.mandado,
};

/**
 * The parts are applied in different ways: `order` and `settings` are merged into the defaults,
 * while `form` and `task` replace whole fields. `task` comes last and wins over everything else.
 */
export type OrderOptions = {
  /** "PICKING_DELIVERY_SHOPPER" by default. */
  type?: QuestType;
  /** By default the store in Roma, which has a scale. */
  storeId?: number;
  /**
   * The brand of the `delivery` template by default.
   */
  brand?: Brand;
  /**
   * By default picked from `customers` by the order's number.
   */
  customer?: Customer;
  /**
   * `groceries` by default. The form's products are derived from the same lines, so order and form
   * agree unless `form` brings its own `products`.
   */
  lines?: Line[];
  /** Brand settings, such as `cesSettings` or `vtex`. */
  settings?: SettingsLevel;
  /** Deep-merged over `pickingAndDelivery`, such as `{ meta: { pinRequired: true } }`. */
  order?: PickingAndDelivery;
  /** Replaces parts of the form, such as `footer_questions`. */
  form?: Partial<FormSchema>;
  /** Replaces fields of the task itself. */
  task?: Partial<Task>;
};

/** The task's id is "<store id>-order-<number>". */
export function buildOrder(number: number, options: OrderOptions, now: number): Task {
  const { type = 'PICKING_DELIVERY_SHOPPER', storeId = 2, lines = groceries } = options;
  const place = placeOf(storeId);
  // `placeOf` finds nothing for an unknown id, and every later step needs the store, so stop here
  // with a clear message.
  if (!place) throw new Error(`No store has the id ${storeId}`);
  // Cycles through 0 to 9 with the order's number: 501 gives 0, 544 gives 3 and 510 gives 9.
  // Numbers have to start at 1, since 0 would give -1 and no customer would be found at that
  // index.
  const variant = (number - 1) % 10;
  const customer = options.customer ?? (customers[variant % customers.length] as Customer);
  // From 95 for variant 0 to 167 for variant 9; order 544 pays 95 + 8 * 3 = 119.
  const reward = delivery.reward + 8 * variant;
  const template = { ...delivery, reward, brand: options.brand ?? delivery.brand };
  const built = task(place, `order-${number}`, type, template, now, {
    byInvitation: true,
    deliveryDistance: 1.8,
    pickingAndDelivery: merge(order(number, customer, now, lines), options.order ?? {}),
    tags: [{ name: 'Frágil', type: 'ORDER', icon: 'alert-circle', priority: 1, variant: 'info' }],
    form: { products: lines.map(productOf), ...options.form },
  });
  // The settings are merged into the finished `meta` because passing them to `task` as an override
  // would drop defaults such as `maxSoftReject`. A `meta` inside `options.task` still replaces the
  // merged one.
  return {
    ...built,
    meta: merge(built.meta ?? {}, { brand: options.settings ?? {} }),
    ...options.task,
  };
}

/**
 * Names the customer instead of leaving it to the number: 521 would get `customers[0]` by itself,
 * but is given `customers[2]`.
 */
const orderTask = (place: Place, number: number, customer: Customer, now: number): Task =>
  buildOrder(number, { storeId: place.store.id, customer }, now);

/** Joins orders into a batch, named after the first one's number. */
export function batchOf(members: Task[]): Task[] {
  // Ids have to be final before batching, because they are written into the batch id. An empty
  // list simply gives an empty list.
  const ids = members.map(({ id }) => id);
  // The part after the last dash is the order's number, so "2-order-511" and "2-order-512" give
  // "BTCH511,2-order-511,2-order-512".
  const batchId = [`BTCH${ids[0]?.split('-').at(-1)}`, ...ids].join(',');
  // The array's order becomes `batchIndex`. The distance counts 1.8 per member, the same figure
  // `buildOrder` sets as `deliveryDistance`, and isn't read from the members, so the two have to
  // change together. The rewards are really summed: 511 and 512 give 95 + 103 = 198.
  return members.map((member, batchIndex) => ({
    ...member,
    batching: {
      batchId,
      batchSize: members.length,
      batched: true,
      batchIndex,
      totalDeliveryDistance: (members.length * 18) / 10,
      totalRewardAmount: members.reduce((sum, { rewardAmount }) => sum + (rewardAmount ?? 0), 0),
    },
  }));
}

/** Settings of a brand whose customers approve replacements by message, at any hour by default. */
export const stockoutSettings = (startTime = '00:00:00', endTime = '23:59:59'): SettingsLevel => ({
  cesSettings: {
    stockoutActive: true,
    chatActive: true,
    slotTime: { startTime, endTime },
  },
});

/** One order of each shopper type, a batch of three and a split batch. */
function pickingOrders(now: number): Task[] {
  // The basket is only a default: `options` is spread after it, so orders that pass `weeklyShop`
  // keep that.
  const build = (number: number, options: OrderOptions) =>
    buildOrder(number, { lines: basket(number), ...options }, now);
  const { dastiro, perlanu } = brands;
  return [
    build(541, { lines: weeklyShop, settings: stockoutSettings() }),
    build(542, { type: 'PICKING_SHOPPER' }),
    build(543, {
      type: 'DASTIRO_SHOPPER',
      brand: dastiro,
      lines: weeklyShop,
      settings: { vtex: true },
    }),
    build(544, {
      type: 'PERLANU_SHOPPER',
      brand: perlanu,
      lines: weeklyShop,
      settings: stockoutSettings('08:00:00', '21:00:00'),
    }),
    ...batchOf([551, 552, 553].map((number) => build(number, { settings: stockoutSettings() }))),
    ...batchOf(
      [561, 562].map((number) =>
        build(number, {
          order: { splittedFlow: true },
          settings: { orderInjectionPickingSplit: true },
        }),
      ),
    ),
  ];
}

/** One order for each way through the checkout. */
function checkoutOrders(now: number): Task[] {
  const pinAtCashierSettings = { pinAtCashier: true, maxPinAtCashierAllow: 3 };
  const variants: OrderOptions[] = [
    { settings: { pinAtCashierSettings } },
    {
      type: 'PERLANU_SHOPPER',
      brand: brands.perlanu,
      settings: { pinAtCashierSettings, anyCashier: true },
      order: { cashierBarcode: '' },
    },
    { settings: { auditRules: { fillRate: 85 }, whatsappUpdates: true } },
    { order: { deliveryType: 'RECOGIDA' } },
    { type: 'DASTIRO_SHOPPER', brand: brands.dastiro },
  ];
  // The position decides the number, and with it the id, the customer and the reward: the third
  // variant is order 573 and pays 95 + 8 * 2 = 111. Add new variants at the end, or the existing
  // ones are renumbered.
  return variants.map((options, index) => buildOrder(571 + index, options, now));
}

/** Ids in the platform's own format, the only one for which a notice offers to resend a task. */
export const resendableIds = ['65f1c0de4b7a9e2d3c8f0a11', '65f1c0de4b7a9e2d3c8f0a12'] as const;

function doctoresTasks(now: number): Task[] {
  const place = placeOf(7) as Place;
  // Together with `needsCourses` below, the brand decides what unlocks this task: `isLocked` looks
  // up the mandatory courses by brand id.
  const demo = {
    ...audit,
    department: 'Demostración de galletas',
    brand: brands.rondin,
    reward: 110,
  };
  // The first two replace the id that `task` builds, so "prices" and "display" don't show up in
  // it. The third keeps its "7-demo".
  return [
    task(place, 'prices', 'MERCHANDISING', { ...audit, department: 'Lavandería' }, now, {
      id: resendableIds[0],
    }),
    task(place, 'display', 'MERCHANDISING', { ...audit, department: 'Higiene personal' }, now, {
      id: resendableIds[1],
    }),
    task(place, 'demo', 'MERCHANDISING', demo, now, { needsCourses: true }),
  ];
}

/**
 * Sets status and reservation together, since other code reads them separately: `isLocked` looks
 * at the status, `notifyReview` at the reservation's user.
 */
const reservedBy = (userId: string, now: number): Partial<Task> => ({
  status: 'RESERVED' satisfies QuestStatus,
  reservation: { userId, date: utc(now), expirationDate: utc(now + day) },
});

export function defaultTasks(now: number): Task[] {
  // Stores are picked by position, so reordering `places` moves tasks to other stores. The cast
  // promises at least five places; those after them get the plain merchandising tasks.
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
    task(centro, 'web', 'OTHERS', { ...survey, department: 'Formulario externo' }, now, webForm),
    // Merced is suggested to trainees too, but has no training task.
    ...places
      .filter(({ store, settings }) => !settings.ordersHandler && store.neighborhood !== 'Merced')
      .map((place) => task(place, 'training', 'Dummy', training, now, { userTypes: trainees })),

    task(roma, 'audit', 'MERCHANDISING', audit, now),
    orderTask(roma, 501, customers[0] as Customer, now),
    orderTask(roma, 502, customers[1] as Customer, now),
    orderTask(roma, 503, customers[2] as Customer, now),
    ...batchOf([511, 512].map((number) => buildOrder(number, {}, now))),
    ...pickingOrders(now),
    ...checkoutOrders(now),

    ...merchandising(juarez, now),
    task(juarez, 'call', 'OTHERS', phoneOrder, now, webForm),
    task(condesa, 'audit', 'MERCHANDISING', audit, now),
    orderTask(condesa, 521, customers[2] as Customer, now),
    task(kiosco, 'survey', 'CONVENIENCE_STORE', survey, now),
    orderTask(kiosco, 531, customers[2] as Customer, now),
    ...others.flatMap((place) => merchandising(place, now)),
    ...doctoresTasks(now),
  ];
}
