/*
 * Checks the rules that decide what becomes of an answer: the validation message it gets, whether
 * it survives a change of its question, how far paths and HTML addresses may reach, and where
 * hidden inputs get their values. Tables of cases drive `validateAnswers`, `createPage`,
 * `readPath` and `htmlUrl`, with the questions built by `ask`. The tests of `getHiddenValue` read
 * the application store's state, once as it is and once as a copy with a record added, without
 * dispatching to it.
 */
import { setLocale } from '@/locales';
import { type Answer, type Answers, type FormQuestion, type ResponseType } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { testQuest } from '@/services/quests/testQuest';
import { store as appStore } from '@/store';
import { createSubmissionRecord } from '@/store/submission/record';
import { getHiddenValue } from './hiddenInputs';
import { htmlUrl } from './htmlUrl';
import { createPage } from './page';
import { readPath } from './readPath';
import { validateAnswers } from './validation';

// The expected messages below are English texts, so they depend on this locale.
beforeAll(() => setLocale('en'));

/**
 * Every question gets id 1 unless `more` overrides it, which is why the tests store its answer
 * under key 1. The title shows up in messages such as "You need to enter a Name."
 */
const ask = (response_type: ResponseType, more: Partial<FormQuestion> = {}): FormQuestion => ({
  id: 1,
  response_type,
  title: 'Name',
  ...more,
});
const required = { required: true };
/**
 * Currency answers count hundredths: 500_000 is shown as 5,000.00, so 500_001 is the smallest
 * whole answer above the limit.
 */
const limited = { validation: { type: 'number', max: 500_000 } } as const;
const needed = 'This field is required';

// Each row has a question, its answer and the expected message, where undefined means valid.
// Absent and empty answers are separate cases: a required text area gives "required" for the first
// and "must not be empty" for the second. Bounds of null lift the default minimum, so -12 passes
// there while -1 fails on a plain number, yet a maximum of 0 is a real bound. Zero counts as an
// answer. Labels, HTML, hidden inputs and unknown types give no message even when required, since
// the worker could not fix them.
test.each<[FormQuestion, Answer | undefined, string | undefined]>([
  [ask('TEXT_INPUT', required), undefined, needed],
  [ask('TEXT_INPUT', required), '', 'You need to enter a Name.'],
  [ask('TEXT_INPUT'), '', undefined],
  [ask('TEXT_AREA', required), '', 'This field must not be empty'],
  [
    ask('TEXT_AREA', { validation: { type: 'string', max: 3 } }),
    'four',
    'This text is too long (maximum length: 3)',
  ],
  [
    ask('TEXT_INPUT', { validation: { type: 'string', max: 3 } }),
    '',
    'This field must not be empty',
  ],
  [ask('TEXT_INPUT', { validation: { type: 'string', min: 5, optional: true } }), '', undefined],
  [
    ask('TEXT_INPUT', { validation: { type: 'string', min: 5, optional: true } }),
    'four',
    'This text is too short (minimum length: 5)',
  ],
  [ask('TEXT_INPUT', { validation: { type: 'any' } }), '', needed],
  [ask('HIDDEN_INPUT', { validation: { type: 'string', max: 3 } }), '', undefined],
  [ask('HIDDEN_INPUT', { validation: { type: 'string', max: 3 } }), 'four', undefined],
  [ask('NUMBER', { validation: { type: 'number', min: null, max: null } }), 12, undefined],
  [ask('NUMBER', { validation: { type: 'number', min: null, max: null } }), -12, undefined],
  [
    ask('NUMBER', { validation: { type: 'number', max: 0 } }),
    12,
    'This field must be a number (≤ 0)',
  ],
  [
    ask('CHECKBOX', { validation: { type: 'array', max: 2 } }),
    ['1', '2', '3'],
    'This field has too many items (maximum: 2)',
  ],
  [ask('NUMBER'), undefined, undefined],
  [ask('NUMBER', required), 0, undefined],
  [ask('NUMBER'), -1, 'This field must be a number (≥ 0)'],
  [ask('CURRENCY', limited), 500_001, 'This field must be a number (≤ 5,000.00)'],
  [
    ask('CURRENCY', { ...limited, meta: { decimal: false } }),
    500_001,
    'This field must be a number (≤ 5000)',
  ],
  [ask('CURRENCY'), -1, 'This field must be a number (≥ 0.00)'],
  [ask('NUMBER'), 'x', 'This field must be a number'],
  [ask('IMAGE_LOADER', required), undefined, needed],
  [ask('IMAGE_LOADER', required), [], 'This field must not be empty'],
  [ask('SIGNATURE_PAD', required), undefined, needed],
  [ask('LABEL', required), undefined, undefined],
  [ask('HTML', required), undefined, undefined],
  [ask('DROPDOWN', required), '3', undefined],
  [ask('HIDDEN_INPUT', required), undefined, undefined],
  [ask('OF_A_NEWER_APP' as ResponseType, required), undefined, undefined],
  [ask('TEXT_INPUT', { ...required, validation: { type: 'any', optional: true } }), '', undefined],
  [
    ask('NUMBER', {
      validation: { type: 'number', integer: true, max: 5, messages: { numberMax: 'Too many' } },
    }),
    5.5,
    'Too many. This field must be an integer',
  ],
])('%j with %j: %s', (question, answer, message) => {
  // An undefined answer leaves the key out altogether, as for a question that was never touched.
  const answers: Answers = answer === undefined ? {} : { 1: answer };
  expect(validateAnswers([question], answers)[1]).toBe(message);
});

const photo = { local: 'a.jpg', remote: 'A', meta: {} };
/**
 * Ids and values differ on purpose: a dropdown stores the id "2", whereas a dropdown with text
 * stores "Option 2". Anything with a 3 stands for an option that has been removed.
 */
const question_options = ['1', '2'].map((id) => ({ id, value: `Option ${id}` }));
const choice = (type: ResponseType, more = {}) => ask(type, { question_options, ...more });

// Each row has the question as it is now, the answer stored earlier and what the page should keep
// of it, where undefined means that the answer is dropped. Checkboxes can keep a part: ["1", "3"]
// becomes ["1"].
test.each<[FormQuestion, Answer, Answer | undefined]>([
  [choice('DROPDOWN'), '2', '2'],
  [choice('DROPDOWN'), '3', undefined],
  [choice('CHECKBOX'), ['1', '3'], ['1']],
  [choice('CHECKBOX'), ['3'], undefined],
  [choice('CHECKBOX'), '1', undefined],
  [choice('DROPDOWN_TEXT'), 'typed', 'typed'],
  [choice('DROPDOWN_TEXT', { hideOther: true }), 'Option 2', 'Option 2'],
  [choice('DROPDOWN_TEXT', { hideOther: true }), 'Option 3', undefined],
  [ask('IMAGE_LOADER'), [photo, photo], [photo, photo]],
  [ask('IMAGE_LOADER'), 'text', undefined],
  [ask('IMAGE_LOADER'), ['1'], undefined],
  [ask('SIGNATURE_PAD'), [photo], [photo]],
  [ask('SIGNATURE_PAD'), 'text', undefined],
  [ask('TEXT_INPUT'), [photo], undefined],
  [ask('NUMBER'), '12', undefined],
  [ask('CALENDAR'), '2026-01-31', '2026-01-31'],
  [ask('CALENDAR'), 'text', undefined],
  [ask('TIME'), '09:30', '09:30'],
  [ask('RATING_SCALE'), 'BAD', 'BAD'],
  [ask('RATING_SCALE'), '1', undefined],
  [ask('VEHICLE'), { payload: 'car' }, { payload: 'car' }],
  [ask('HIDDEN_INPUT'), ['any'], ['any']],
])('%j that was answered with %j now has the answer %j', (question, stored, answer) => {
  // The label depends on the first answer. Once that answer is dropped, the label has to disappear
  // too, which shows that conditions are evaluated after the stale answers are removed. Answer 9
  // belongs to no question in the list and must stay.
  const dependent = { ...ask('LABEL', { condition: `'{1}' != 'x'` }), id: 2 };
  const page = createPage([question, dependent], { 1: stored, 9: 'of another page' });
  const { answers, visible } = page.get();
  expect(answers).toEqual({ ...(answer !== undefined && { 1: answer }), 9: 'of another page' });
  if (answer === undefined) expect(visible).toEqual([question]);
});

// The caller's answer is still the old text when the setter looks for discarded photos in it.
// Without the array check in `reportDiscarded`, filtering that string would throw.
test('a question that used to be a text takes photos', () => {
  const page = createPage([ask('IMAGE_LOADER')], { 1: 'text' });
  page.getSetter(1)([photo]);
  expect(page.get().answers).toEqual({ 1: [photo] });
});

/**
 * An instance has its own prototype, so `readPath` does not take it for plain data, and neither
 * the socket nor its token can be read.
 */
class Socket {
  token = 'secret';
}

// A null at the end of a path is returned as it is, but a step beyond it gives "". The length of
// an array is an own property and can be read, while `constructor` is inherited and cannot.
test.each([
  ['store.name', 'Centro'],
  ['items[1].id', 7],
  ['nothing', null],
  ['nothing.more', ''],
  ['missing', ''],
  ['logout', ''],
  ['socket', ''],
  ['socket.token', ''],
  ['items.length', 2],
  ['constructor.name', ''],
])('readPath(%s) returns %j', (path, value) => {
  const source = {
    store: { name: 'Centro' },
    items: [{ id: 6 }, { id: 7 }],
    nothing: null,
    logout: () => {},
    socket: new Socket(),
  };
  expect(readPath(source, path)).toBe(value);
});

// Plain dot segments are filtered out, but ".\t." passes that filter and becomes ".." only when
// the URL is parsed. The result would then lie outside the folder, so the folder itself is
// returned. The same happens with "..?x", where the query hides the dots. Leading slashes are
// dropped, which turns a host name into an ordinary folder name.
test.each([
  ['a/b.html?x=1', 'a/b.html?x=1'],
  ['/b.html', 'b.html'],
  ['../../%2e%2E/b.html', 'b.html'],
  ['.\t./b.html', ''],
  ['.\n%2e/b.html', ''],
  ['..?x', ''],
  ['//elsewhere.example/b.html', 'elsewhere.example/b.html'],
])('htmlUrl keeps %s under the base URL', (path, rest) => {
  // An empty path gives the bare folder, so the rows do not depend on the configured address.
  const folder = htmlUrl('');
  expect(htmlUrl(path)).toBe(folder + rest);
});

test('hidden inputs read the source that the schema names', () => {
  const store = { storeNumber: '55' } as Quest['store'];
  const quest: Quest = { id: 'Q', type: 'SALES', status: 'OPEN', store };
  // The title matters only to `last_word`, which takes the "3" from "Entrega puerta 3".
  const valueOf = (description: string, helper: string, title = '') =>
    getHiddenValue(ask('HIDDEN_INPUT', { description, helper, title }), {
      quest,
      questId: 'Q',
      session: { country: 'MX' },
      state: appStore.getState(),
    });
  const value = (found: unknown) => ({ kind: 'value', value: found });
  expect(valueOf('quest', 'store.storeNumber')).toEqual(value('55'));
  expect(valueOf('quest', 'store.missing')).toEqual(value(''));
  expect(valueOf('user', 'country')).toEqual(value('MX'));
  expect(valueOf('custom', 'last_word', 'Entrega puerta 3')).toEqual(value('3'));
  // The quest has no delivery distance, which is formatted as zero and not left unset.
  expect(valueOf('custom', 'real_distance')).toEqual(value('0.000'));
  expect(valueOf('custom', 'cancellation_reason')).toBeUndefined();
  expect(valueOf('custom', 'unheard_of')).toBeUndefined();
  // This helper is refused before the source is looked at, because its value is set with the
  // signature.
  expect(valueOf('quest', 'in_dropoff_location_radio')).toBeUndefined();
});

test('only the distance at the delivery counts the corrected address', () => {
  // The latitudes 1, 2 and 3 keep the points distinguishable, so a mixed-up or missing point fails
  // the comparison.
  const [dropOffLocation, reverseGeolocation, corrected] = [1, 2, 3].map((latitude) => ({
    latitude,
    longitude: 0,
  }));
  const quest = testQuest({ pickingAndDelivery: { dropOffLocation, reverseGeolocation } });
  const addressSuggested = { dropOffLocation: corrected };
  const record = { ...createSubmissionRecord(quest.id), addressSuggested };
  const { submission, ...others } = appStore.getState();
  // `getHiddenValue` finds the corrected address through the record under the quest's id, so the
  // record goes into a copy of the state. It must not count as delivered, or all three helpers
  // would give undefined.
  const state = { ...others, submission: { ...submission, quests: { [quest.id]: record } } };
  const measuredTo = (helper: string) =>
    getHiddenValue(ask('HIDDEN_INPUT', { description: 'custom', helper }), {
      quest,
      questId: quest.id,
      session: {},
      state,
    });
  const distance = (...to: unknown[]) => ({ kind: 'distance', to });
  expect(measuredTo('quorviro_delivery_distance')).toEqual(
    distance(dropOffLocation, reverseGeolocation, corrected),
  );
  expect(measuredTo('quorviro_original_delivery_distance')).toEqual(distance(dropOffLocation));
  expect(measuredTo('quorviro_reversed_delivery_distance')).toEqual(distance(reverseGeolocation));
});
