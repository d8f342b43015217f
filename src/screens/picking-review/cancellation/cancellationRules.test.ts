/*
 * Checks the cancellation rules against the real CANCELLATION form, so a change to that form's
 * questions, options or behaviours can fail these tests as readily as a change to the rules. A
 * reason passes through the same steps as on the screen: the questions are adjusted to it, unasked
 * answers are dropped, and the outcome is read from what remains. The last test covers the two
 * ways of building the status body, by question name and by position.
 */
import { type FormQuestion, type ImageAnswer } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { k } from '@/services/config';
import { cancellationForms } from '../../../../backend/forms/cancellation';
import {
  adjustQuestions,
  getBodyByName,
  getBodyByPosition,
  getOutcome,
  questIdOf,
  withoutUnasked,
} from './cancellationRules';

const questions = cancellationForms.CANCELLATION?.footer_questions ?? [];
/**
 * These ids must match the form's first three footer questions, because the answers below are
 * keyed by them.
 */
const [REASON, DESCRIPTION, EVIDENCE] = [901, 902, 903];
const photo = [{ local: 'a.jpg', remote: 'F1' } as ImageAnswer];
const quest: Quest = {
  id: 'BTCH1,Q1,Q2',
  type: 'PICKING_SHOPPER',
  status: 'IN_PROGRESS',
  pickingAndDelivery: { externalOrderId: 'E1' },
};

test('a batch reference stands for its first order', () => expect(questIdOf(quest)).toBe('Q1'));

test('the reasons depend on whether the worker is at the door', () => {
  const [atDoor] = adjustQuestions(questions, undefined, true);
  expect(atDoor).toMatchObject({ hideOther: true, question_options: [{ id: '5' }, { id: '6' }] });
  const [elsewhere] = adjustQuestions(questions, undefined, false);
  expect(elsewhere?.question_options?.map(({ id }) => id)).toEqual(['1', '2', '3', '4', '7']);
  expect(elsewhere?.hideOther).toBe(false);

  // Feeds the form back with its door reasons already removed. A worker at the door then gets the
  // same list as elsewhere, not an empty one.
  const [reason, ...others] = questions as [FormQuestion, ...FormQuestion[]];
  const question_options = elsewhere?.question_options;
  const [withoutAny] = adjustQuestions([{ ...reason, question_options }, ...others], '', true);
  expect(withoutAny).toEqual(elsewhere);
});

// Only the last option decides: "Outro motivo" at the end leaves the free-text choice visible,
// while "Otro horario" in first place does not count.
test.each([
  [['No', 'Outro motivo'], false],
  [['Otro horario', 'No'], true],
])('whether only the listed reasons %j can be chosen: %s', (values, hideOther) => {
  const question_options = values.map((value) => ({ id: value, value }));
  const reason = { id: 1, response_type: 'DROPDOWN', meta: { name: 'reason' } } as const;
  const [asked] = adjustQuestions([{ ...reason, question_options }], undefined, false);
  expect(asked?.hideOther).toBe(hideOther);
});

// The last row matches no behaviour label, so every question stays and the defaults apply:
// CANCEL_DELIVERY without submitting the form.
test.each([
  ['Tuve un imprevisto', [DESCRIPTION], 'ABORT', false],
  ['El cliente canceló el pedido', [], 'CANCEL_DELIVERY', false],
  ['Mi vehículo se averió', [DESCRIPTION, EVIDENCE], 'ABORT', true],
  ['El cliente no está en el domicilio', [EVIDENCE], 'CANCEL_DELIVERY', true],
  ['my own words', [DESCRIPTION, EVIDENCE], 'CANCEL_DELIVERY', false],
])('"%s" keeps the answers %j and sends %s', (reason, kept, status, submitsForm) => {
  const asked = adjustQuestions(questions, reason, false);
  const entered = { [REASON]: reason, [DESCRIPTION]: 'text', [EVIDENCE]: photo };
  const answers = withoutUnasked(entered, questions, asked);
  // Integer-like keys are listed in ascending order, so the expected ids must ascend too.
  expect(Object.keys(answers).map(Number)).toEqual([REASON, ...kept]);
  expect(getOutcome(asked, answers)).toEqual({ status, submitsForm });
});

test('the body holds the answers and the hidden inputs', () => {
  const sources = { quest, user: { phone: '+52' } };
  // The description was not answered and comes out undefined, which toEqual treats as absent.
  expect(getBodyByName(questions, { [REASON]: 'why' }, sources)).toEqual({
    reason: 'why',
    evidence: '',
    storeId: '',
    workerPhone: '+52',
    appVersion: k.device.APP_VERSION,
    orderId: 'E1',
  });
  // Reversing puts the photo question first, so its URL lands in "reason" and the typed reason in
  // "evidence". The slice also leaves out the hidden inputs, so orderId is the only order field
  // left.
  const photoFirst = questions.slice(0, 3).reverse();
  expect(getBodyByPosition(photoFirst, { [REASON]: 'why', [EVIDENCE]: photo }, sources)).toEqual({
    reason: `${k.api.FILES_MANAGER}F1`,
    evidence: 'why',
    orderId: 'E1',
  });
});
