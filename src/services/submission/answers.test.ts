import { type FormQuestion, type ImageAnswer, type ResponseType } from '@/model/Form';
import { createSubmissionRecord } from '@/store/submission/record';
import { extractSections, getAnswersForAnalytics, prepareSubmission } from './answers';

const question = (id: number, response_type: ResponseType, more?: Partial<FormQuestion>) => ({
  id,
  response_type,
  ...more,
});
const photo = (remote: string): ImageAnswer => ({ local: `/tmp/${remote}.jpg`, remote, meta: {} });

test('two records compare by the uploaded ids of their photos', () => {
  const record = {
    ...createSubmissionRecord('q1'),
    productAnswers: { p1: { 1: [photo('a'), photo('b')], 2: 3 }, p2: { 2: 1 } },
    separateAnswers: { 1: [photo('c')] },
    headerAnswers: { 4: [photo('e')] },
    footerAnswers: { 5: [photo('d')] },
  };
  const questions = [question(1, 'IMAGE_LOADER'), question(2, 'PICKING_INPUT')];
  const header_questions = [question(4, 'IMAGE_LOADER')];
  const footer_questions = [question(5, 'SIGNATURE_PAD')];

  const picking = prepareSubmission(
    { questions, header_questions, footer_questions, products: [{ id: 'p1' }] },
    record,
  ).normalized;
  expect(picking.productAnswers).toEqual({ p1: { 1: ['a', 'b'], 2: 3 }, p2: { 2: 1 } });
  expect([picking.headerAnswers, picking.footerAnswers]).toEqual([{ 4: ['e'] }, { 5: ['d'] }]);
  expect(picking.separateAnswers).toEqual(record.separateAnswers);

  const plain = prepareSubmission({ questions, products: [] }, record).normalized;
  expect(plain.separateAnswers).toEqual({ 1: ['c'] });
  expect(record.productAnswers.p1?.[1]).toHaveLength(2);
});

test('each page question starts a page; earlier questions are dropped', () => {
  const list = (['LABEL', 'HTML', 'NUMBER', 'SIGNATURE_PAD'] as const).map((type, id) =>
    question(id, type),
  );
  expect(extractSections(list).map((section) => section.map(({ id }) => id))).toEqual([
    [1, 2],
    [3],
  ]);
});

test('maps answers to readable analytics properties', () => {
  const question_options = [
    { id: 'a', value: 'Apple' },
    { id: 'b', value: 'Pear' },
  ];
  const questions = [
    question(1, 'DROPDOWN', { db_field: 'fruit', question_options }),
    question(2, 'CHECKBOX', { title: "¿Qué  d'autres años?", question_options }),
    question(3, 'IMAGE_LOADER', { title: 'Photo' }),
    question(4, 'HIDDEN_INPUT', { title: 'Secret' }),
    question(5, 'VEHICLE', { title: 'Car' }),
    question(6, 'DROPDOWN', { title: 'Gone', question_options }),
    question(7, 'NUMBER', { title: 'Count', db_field: '' }),
  ];
  const answers = {
    1: 'b',
    2: ['b', 'x', 'a'],
    3: [photo('r1'), photo('r2')],
    4: 'x',
    5: { payload: 'car' },
    6: 'x',
    7: 0,
    99: 'no such question',
  };
  expect(getAnswersForAnalytics(answers, questions)).toEqual({
    fruit: 'Pear',
    queDautresAnos: ['Pear', 'Apple'],
    photo: 'r1',
    car: 'car',
    count: 0,
  });
});
