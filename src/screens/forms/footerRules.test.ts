import { type FormQuestion, type FormQuestionMeta, type ResponseType } from '@/model/Form';
import { type PickingAndDelivery, type Quest, type QuestType } from '@/model/Quest';
import { createSubmissionRecord } from '@/store/submission/record';
import { finishEventProperties, footerPages } from './footerRules';

let lastId = 0;
const ask = (response_type: ResponseType, meta?: FormQuestionMeta): FormQuestion => ({
  id: ++lastId,
  response_type,
  meta,
});
const photo = ask('IMAGE_LOADER');
const signature = ask('SIGNATURE_PAD');
const second = ask('SIGNATURE_PAD');
const note = ask('TEXT_AREA');
const rating = ask('RATING_SCALE');
const hidden = ask('TEXT_AREA', { hideOnFooter: null });
const split = ask('TEXT_AREA', { splittedData: true });
const onlyFirst = ask('TEXT_AREA', { hideOnSoftReject: true });
const receipt = ask('IMAGE_LOADER', { showOnlyUploadEvidence: true, hideOnSoftReject: true });

const stamp = ask('IMAGE_LOADER', { showOnlyUploadEvidence: true });
const label = ask('LABEL');
const distance = ask('HIDDEN_INPUT');
const ifTold = { ...ask('TEXT_AREA'), condition: "'{999}' == 'yes'" };
const all = [photo, onlyFirst, signature, note, hidden, split, stamp];

const quest = (type: QuestType, countSoftReject = 0, deliveryType?: string): Quest => ({
  id: 'Q',
  type,
  status: 'IN_PROGRESS',
  countSoftReject,
  pickingAndDelivery: { deliveryType },
});

test.each<[string, Quest, FormQuestion[], FormQuestion[][]]>([
  [
    'pages begin at a signature',
    quest('MERCHANDISING'),
    [photo, signature, note],
    [[signature, note]],
  ],
  ['hidden questions are left out', quest('SALES'), [signature, hidden, split], [[signature]]],
  [
    'a soft-rejected pickup shows the questions before its signature',
    quest('PICKING_SHOPPER', 1, 'RECOGIDA'),
    [photo, signature, note],
    [[photo]],
  ],
  [
    'a pickup that is submitted again does too',
    quest('PICKING_SHOPPER', 0, 'RECOGIDA'),
    [photo, signature, note],
    [[photo]],
  ],
  [
    'a soft-rejected delivery is not signed again',
    quest('PICKING_SHOPPER', 1),
    [photo, onlyFirst, signature, note],
    [[photo, note]],
  ],
  [
    'evidence stays correctable without the signature that opened its page',
    quest('MERCHANDISING', 1),
    [note, signature, photo],
    [[photo]],
  ],
  [
    'one client has its second signature at the door',
    quest('DASTIRO_SHOPPER'),
    [signature, photo, second, rating],
    [[second, rating]],
  ],
  ['and an empty page without it', quest('DASTIRO_SHOPPER'), [signature], [[]]],
])('%s', (_name, task, footer_questions, pages) => {
  expect(footerPages({ footer_questions }, task, undefined)).toEqual(pages);
});

test.each<[QuestType, FormQuestion[]]>([
  ['DELIVERY_SHOPPER', [receipt]],
  ['PICKING_DELIVERY_SHOPPER', [note, receipt]],
])('a %s corrects the return of an order, not its delivery', (type, questions) => {
  const record = { ...createSubmissionRecord('Q'), isReady: true, delivered: false };
  const schema = { footer_questions: [note, signature, photo, receipt] };
  expect(footerPages(schema, quest(type, 1), record)).toEqual([questions]);
});

test.each<[string, PickingAndDelivery, FormQuestion[], FormQuestion[]]>([
  ['delivered by the same worker', {}, all, [photo, note]],
  ['delivered by another one', { splittedFlow: true }, all, [photo, split]],
  ['followed by a return', { returnStore: true }, all, [photo, note, stamp]],
  [
    'with nothing else to correct',
    {},
    [label, signature, distance, split],
    [label, distance, split],
  ],
  ['hidden by its condition', {}, [ifTold, signature, split], [ifTold, split]],
])('a correction asks again what was asked before: %s', (_, details, footer_questions, asked) => {
  const order = { ...quest('PICKING_DELIVERY_SHOPPER', 1), pickingAndDelivery: details };
  expect(footerPages({ footer_questions }, order, undefined)).toEqual([asked]);
});

test('the split flow asks its own questions, on one page', () => {
  const schema = { footer_questions: [signature, split, note] };
  const order = quest('PICKING_SHOPPER');
  expect(footerPages(schema, order, undefined, true)).toEqual([[split]]);
  const again = { ...order, pickingAndDelivery: { splittedFlow: true } };
  expect(footerPages(schema, again, undefined)).toEqual([[split]]);
});

test('counts a product as found by its quantity, ignoring its other answers', () => {
  const schema = {
    questions: [note, ask('PICKING_INPUT')],
    products: [{ id: 'a', sku: 'a', quantity: 2 }],
  };
  const [remark, quantity] = schema.questions.map(({ id }) => id) as [number, number];
  const productAnswers = { a: { [remark]: '1 box is open', [quantity]: 2 } };
  expect(
    finishEventProperties(schema, { ...createSubmissionRecord('Q'), productAnswers }),
  ).toMatchObject({
    totalFoundProducts: 1,
    totalProductsRemoved: 0,
  });
});
