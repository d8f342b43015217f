/*
 * Pins down where a task or a batch opens. Small builders make tasks and records with few fields,
 * and the tests compare the route, order and schema that come out. A task's `index` ties the data
 * together: it forms the id, such as `Q1`, under which the record is stored, and is the position
 * of the task's schema in the list.
 */
import { type FormQuestion, type FormSchema } from '@/model/Form';
import { type Quest, type QuestType } from '@/model/Quest';
import { type BatchedQuest } from '@/model/routeParams/task';
import { type SubmissionRecord, type SubmissionStep } from '@/model/Submission';
import { nextOpenOrder } from '@/services/batch/orders';
import { type Records } from '@/services/batch/workingOrders';
import { isNotStarted, getStartRoute, skipsHeaderPages } from './startRules';

const questions: FormQuestion[] = [{ id: 1, response_type: 'HTML' }];
const products = [{ id: 'p' }];
const withFooter: FormSchema = { has_products: false, footer_questions: questions };

/**
 * `more` is spread last, so a case can override any default.
 */
const task = (type: QuestType, index = 0, more: Partial<Quest> = {}): BatchedQuest => ({
  id: `Q${index}`,
  type,
  status: 'IN_PROGRESS',
  index,
  color: '',
  ...more,
});
const record = (sort: number, localState: SubmissionRecord['localState'] = '') =>
  ({ sort, localState }) as SubmissionRecord;

const order = (more: Quest['pickingAndDelivery']) => ({ pickingAndDelivery: more });

// The columns are name, task, schema, stored step and expected route. A leading "=" stands for
// `replace`, which removes the header pages from the stack; without it the route is opened with
// `navigate`.
test.each<[string, BatchedQuest, FormSchema, string, string]>([
  ['products', task('MERCHANDISING'), { has_products: true, products }, '', 'FormBody'],
  ['no products', task('MERCHANDISING'), {}, '', 'FormSeparate'],
  ['no products, with a footer', task('MERCHANDISING'), withFooter, '', 'FormFooter'],
  ['an order', task('PICKING_SHOPPER'), { products }, '', '=FormPickingProductList'],
  ['a delivery', task('DELIVERY_SHOPPER'), { products }, '', '=FormDeliveryPickupOrder'],
  [
    'a delivery by car to the store',
    task('DELIVERY_SHOPPER', 0, order({ driveToStore: true })),
    {},
    '',
    '=FormDeliverySummary',
  ],
  ['a stored step', task('PICKING_SHOPPER'), { products }, 'FormDeliveryMap', '=FormDeliveryMap'],
  [
    'the review, which begins at its list',
    task('PICKING_SHOPPER'),
    { products },
    'FormPickingReviewOrders',
    '=FormPickingProductList',
  ],
  [
    'a soft-rejected order',
    task('PICKING_SHOPPER', 0, { countSoftReject: 1 }),
    { products, footer_questions: questions },
    '',
    '=FormFooter',
  ],
  [
    'a soft-rejected visit',
    task('MYSTERY_SHOPPER', 0, { countSoftReject: 1 }),
    { questions, footer_questions: questions },
    '',
    'FormSeparate',
  ],
  [
    'a soft-rejected visit with products',
    task('CONVENIENCE_STORE', 0, { countSoftReject: 1 }),
    { products, footer_questions: questions },
    '',
    'FormBody',
  ],
])('%s', (_name, quest, schema, step, expected) => {
  const { route, how } = getStartRoute([quest], [schema], {}, step);
  expect((how === 'replace' ? '=' : '') + route).toBe(expected);
});

const inHand = { pickedOut: true };
/**
 * Submitted orders are no longer stops ahead, so having picked them up does not prove that the
 * worker is at the store. That is why the row by car expects the summary.
 */
const finished = { ...inHand, localState: 'SUBMITTED', submissionTimestamp: 1 } as const;
const byCar = order({ driveToStore: true });

test.each<[string, QuestType, Partial<Quest>, SubmissionStep, object, string]>([
  ['joins others in hand', 'DELIVERY_SHOPPER', {}, 'FormDeliveryMap', inHand, 'PickupOrder'],
  ['joins others in hand', 'DELIVERY_SHOPPER', byCar, 'FormDeliverySummary', inHand, 'PickupOrder'],
  ['waited at the store', 'DELIVERY_SHOPPER', {}, 'FormDeliveryMap', finished, 'PickupOrder'],
  ['waited at the store', 'DELIVERY_SHOPPER', byCar, 'FormDeliveryMap', finished, 'Summary'],
  ['has to be picked', 'PICKING_DELIVERY_SHOPPER', {}, 'FormDeliveryMap', inHand, 'ProductList'],
])('a late order that %s (%s, %j) is collected first', (_, type, more, step, record, route) => {
  const batch = [task(type, 0, more), task(type, 1, more), task(type, 2, more)] as const;
  const routeWith = (last: object) => {
    // Q0 and Q1 share the row's record; only Q2, the late order, varies.
    const records = { Q0: record, Q1: record, Q2: last } as Records;
    return getStartRoute([...batch], [{ products }], records, step).route;
  };
  // An empty record lacks `pickedOut`, so the stored step gives way. The table holds just the end
  // of the name: `PickupOrder` matches `FormDeliveryPickupOrder`.
  expect(routeWith({})).toMatch(new RegExp(`${route}$`));
  expect(routeWith(inHand)).toBe(step);
});

test('a batch that is never collected resumes at its step', () => {
  const batch = [task('SHOPPER'), task('SHOPPER', 1)] as const;
  // Neither order is `pickedOut`, yet the stored step wins, unlike for the types in the table
  // above.
  expect(getStartRoute([...batch], [{}], {}, 'FormDeliverySummary').route).toBe(
    'FormDeliverySummary',
  );
});

test('a batch resumes at its first open order, with that order’s schema', () => {
  const batch: [BatchedQuest, ...BatchedQuest[]] = [
    task('PICKING_DELIVERY_SHOPPER', 0),
    task('PICKING_DELIVERY_SHOPPER', 1),
    task('PICKING_DELIVERY_SHOPPER', 2, order({ returnStore: true })),
  ];
  // `provider_id` serves to tell which schema was chosen; the first has none.
  const schemas = [{ products }, { products, provider_id: '1' }, { products, provider_id: '2' }];
  const next = (...records: SubmissionRecord[]) => {
    const byId = Object.fromEntries(records.map((each, index) => [`Q${index}`, each]));
    const { quest, schema } = getStartRoute(batch, schemas, byId, '');
    return [quest.id, schema.provider_id];
  };
  expect(next(record(0, 'SUBMITTED'), record(1), record(2))).toEqual(['Q1', '1']);
  // The sort values reverse the batch, so Q2 leads. It is DELIVERED but has `returnStore`, and is
  // expected to be still open.
  expect(next(record(2), record(1), record(0, 'DELIVERED'))).toEqual(['Q2', '2']);
  expect(next(record(0, 'SUBMITTED'), record(1, 'SUBMITTED'), record(2, 'SUBMITTED'))[0]).toBe(
    'Q0',
  );
});

test('a delivered but unsubmitted order comes after the undelivered ones', () => {
  const batch = [task('PICKING_SHOPPER', 0), task('PICKING_SHOPPER', 1)] as const;
  const next = (...records: SubmissionRecord[]) => {
    const byId = Object.fromEntries(records.map((each, index) => [`Q${index}`, each]));
    const { quest, route } = getStartRoute([...batch], [{ products }], byId, 'FormDeliveryMap');
    return [quest.id, route];
  };
  const handedIn = { ...record(1, 'SUBMITTED'), submissionTimestamp: 1 };
  // `pickedOut` keeps Q1 from counting as still to be collected, which would override the stored
  // `FormDeliveryMap`.
  const collected = { ...record(1), pickedOut: true };
  expect(next(record(0, 'DELIVERED'), collected)).toEqual(['Q1', 'FormDeliveryMap']);
  // Q0 has only its submission left, so the footer opens although the stored step is
  // `FormDeliveryMap`.
  expect(next(record(0, 'DELIVERED'), handedIn)).toEqual(['Q0', 'FormFooter']);
});

test('a returned order opens at the summary, unless another is still at the store', () => {
  const [returned, other] = [task('PICKING_DELIVERY_SHOPPER'), task('PICKING_DELIVERY_SHOPPER', 1)];
  // In this state the work left on Q0 is its return, while Q1 has not been collected.
  const records = { Q0: { ...record(0, 'SUBMITTED'), isReady: true }, Q1: record(1) };
  const schemas = [{ products }, { products }];
  expect(getStartRoute([returned], schemas, records, '').route).toBe('FormDeliverySummary');
  const batch: [BatchedQuest, BatchedQuest] = [returned, other];
  // Q1 has still to be picked, so the return of Q0 must not open the summary.
  expect(getStartRoute(batch, schemas, records, '').route).toBe('FormPickingProductList');
});

test('a soft-rejected batch is corrected order by order', () => {
  const batch = [0, 1].map((index) => task('PICKING_SHOPPER', index, { countSoftReject: 1 }));
  const [first, second] = [record(0, 'SUBMITTED'), record(1, 'SUBMITTED')];
  // The third argument names the order being left, which is not offered again, so Q0 leads to Q1
  // although neither is corrected.
  expect(nextOpenOrder(batch, { Q0: first, Q1: second }, 'Q0')?.id).toBe('Q1');
  const corrected = { ...first, submissionTimestamp: 1, countSoftReject: 1 };
  // Q0 now has a timestamp and the same reject count as its task, and Q1 is the one being left, so
  // no order remains.
  expect(nextOpenOrder(batch, { Q0: corrected, Q1: second }, 'Q1')).toBeUndefined();
});

test('which tasks skip the header pages, and which cannot start yet', () => {
  const picking = task('PICKING_SHOPPER', 0, { countSoftReject: 1 });
  const bellvo = task('BELLVO_SHOPPER');
  expect(skipsHeaderPages('FormDeliveryMap', [picking])).toBe(true);
  expect(skipsHeaderPages('FormDeliveryMap', [bellvo])).toBe(false);
  // Without a stored step, a soft rejection skips the header pages only in a batch of two or more.
  expect(skipsHeaderPages('', [picking])).toBe(false);
  expect(skipsHeaderPages('', [picking, picking])).toBe(true);

  // Alone and without an `inProgressStatus` the task cannot open, even though its `status` is
  // IN_PROGRESS. The next lines show that PICKED or a soft rejection lifts this, and that it does
  // not apply to MERCHANDISING.
  expect(isNotStarted([bellvo], {})).toBe(true);
  expect(isNotStarted([{ ...bellvo, inProgressStatus: 'PICKED' }], {})).toBe(false);
  expect(isNotStarted([{ ...bellvo, countSoftReject: 1 }], {})).toBe(false);
  expect(isNotStarted([task('MERCHANDISING')], {})).toBe(false);
});
