/*
 * Drives the questions page through the real store and page logic, with only the image upload,
 * flag evaluation and field registry mocked at module level. `show` renders a page, and the plain
 * fields log each render and expose their latest props. Tests then type or call those props, press
 * the button and check what reached `onSubmit`, `onSave` or the store. The logs, callbacks and
 * store are shared by the tests, and `beforeEach` resets only the render log and the recorded mock
 * calls.
 */
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo, Text, TextInput } from 'react-native';
import { setLocale, strings } from '@/locales';
import { type Answer, type Answers, type FormQuestion, type ImageAnswer } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { location } from '@/platform/location/location';
import { putImage } from '@/services/api/restApi';
import { evaluateFlag } from '@/services/flags';
import { deleteImages } from '@/services/submission/deleteImages';
import { actions, store, StoreProvider, storeReady } from '@/store';
import { createSubmissionRecord } from '@/store/submission/record';
import { fields } from './fields/registry';
import { type FieldProps } from './fields.types';
import { clearKeptPages } from './keptPages';
import { Questions, type QuestionsProps } from './Questions';

/**
 * Question ids in render order, with one entry for each render.
 */
const rendered: number[] = [];
/**
 * The latest props by question id, for values that a text input cannot produce, such as photo
 * lists or null. It is not cleared between tests, so read an id only after it has rendered in the
 * current test.
 */
const inputs = new Map<number, FieldProps>();

/** A plain input for every response type that records its renders. */
function Field(props: FieldProps) {
  const { id } = props.question;
  rendered.push(id);
  inputs.set(id, props);
  return (
    <>
      <TextInput
        testID={`input-${id}`}
        value={String(props.answer ?? '')}
        onChangeText={props.onChange}
      />
      <Text>{props.error}</Text>
    </>
  );
}
// Jest hoists this above the imports, where the factory cannot use `Field`. The object therefore
// starts empty and is filled in `beforeAll`.
jest.mock('./fields/registry', () => ({ fields: {} }));
jest.mock('@/services/api/restApi', () => ({ putImage: jest.fn() }));
jest.mock('@/services/flags', () => ({
  ...jest.requireActual<object>('@/services/flags'),
  evaluateFlag: jest.fn(),
}));

const question = (id: number, more: Partial<FormQuestion> = {}): FormQuestion => ({
  id,
  response_type: 'TEXT_INPUT',
  title: `Title ${id}`,
  ...more,
});
const photo = (local: string): ImageAnswer => ({ local, remote: '', meta: {} });

const onSubmit = jest.fn();
const onSave = jest.fn();

/**
 * Returns a function that re-renders the page. Each call lays its props over the first ones, not
 * over those of the previous call.
 */
async function show(props: Partial<QuestionsProps> & Pick<QuestionsProps, 'questions'>) {
  const element = (more: Partial<QuestionsProps> = {}) => (
    <StoreProvider>
      <Questions buttonTitle="Next" onSubmit={onSubmit} onSave={onSave} {...props} {...more} />
    </StoreProvider>
  );
  const { rerender } = render(element());
  // Lets effects and promises that are already resolved settle before the test goes on.
  await act(async () => {});
  return (more: Partial<QuestionsProps>) => rerender(element(more));
}
const type = (id: number, text: string) =>
  fireEvent.changeText(screen.getByTestId(`input-${id}`), text);
/**
 * The async act lets the submission run on until it waits for something, such as a held upload.
 */
const pressNext = () => act(async () => fireEvent.press(screen.getByTestId('forms-nextButton')));
const submitted = (): Answers => onSubmit.mock.lastCall?.[0] as Answers;

/** Holds each upload until the test resolves it. */
function holdUploads() {
  // A queue: the oldest waiting upload ends first, so results arrive in the order the uploads were
  // sent.
  const waiting: ((answer: object) => void)[] = [];
  jest
    .mocked(putImage)
    .mockImplementation(
      () => new Promise((resolve) => waiting.push((answer) => resolve(answer as never))),
    );
  const end = (answer: object) => act(async () => waiting.shift()?.(answer));
  return {
    // Both outcomes resolve the promise. A failure is told by `error` being set and `data` being
    // null.
    arrive: (id: string) => end({ data: id, error: null, traceId: 't' }),
    fail: () =>
      end({ data: null, error: { statusCode: 500, statusText: 'S3 (500)' }, traceId: 't' }),
    // Includes repeated attempts, so a photo that was retried is listed twice.
    sent: () => jest.mocked(putImage).mock.calls.map(([{ uri }]) => uri),
  };
}

// The registry is filled in place because `QuestionField` already holds a reference to the same
// object.
beforeAll(async () => {
  await storeReady;
  setLocale('en');
  Object.assign(fields, { TEXT_INPUT: Field, IMAGE_LOADER: Field, CALENDAR: Field });
});
// Clearing forgets the calls but keeps the implementations, so an upload behaviour set by one test
// lasts until another replaces it.
beforeEach(() => {
  jest.clearAllMocks();
  rendered.length = 0;
});

// Of the 80 questions, 60 have a condition on question 1 and 20 are required. Question 5 is one of
// the required ones, and no condition refers to it, so two keystrokes there must add exactly two
// renders.
test('a keystroke re-renders only its own question out of 80', async () => {
  const questions = Array.from({ length: 80 }, (_, index) =>
    question(index + 1, index % 4 ? { condition: "'{1}' != 'hide'" } : { required: true }),
  );
  await show({ questions, answers: { 1: 'a' } });
  // The set ignores repeated renders at opening and checks that all 80 questions were visible to
  // begin with.
  expect(new Set(rendered).size).toBe(80);
  rendered.length = 0;
  type(5, 'x');
  type(5, 'xy');
  expect(rendered).toEqual([5, 5]);
});

test('shows validation errors and submits only the visible answers', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const questions = [
    question(1, { required: true }),
    question(2, { condition: "'{1}' == 'yes'" }),
    question(3, { condition: "'{2}' == 'b'", required: true }),
  ];
  // Answer 9 has no question on this page, yet it must come through to the submission.
  await show({ questions, answers: { 9: 'of another page' } });
  await pressNext();
  screen.getByText('This field is required');
  expect(announce.mock.calls).toEqual([['Title 1: This field is required']]);
  type(1, 'yes');
  // Emptying the field again gives a more specific message than the press did.
  type(1, '');
  screen.getByText('You need to enter a Title 1.');

  type(1, 'yes');
  type(2, 'b');
  type(3, 'c');
  // This hides question 2, and with it question 3, although 2 still holds the 'b' that 3 asks for.
  // Their answers are left out, and only 1 and 9 are submitted.
  type(1, 'no');
  await pressNext();
  expect(submitted()).toEqual({ 1: 'no', 9: 'of another page' });
  expect(onSave).not.toHaveBeenCalled();
});

test('answers cannot be edited while they are being submitted', async () => {
  let fail = () => {};
  // The page stays busy until this promise settles. Despite its name, `fail` resolves it.
  onSubmit.mockReturnValueOnce(new Promise<void>((resolve) => (fail = resolve)));
  await show({ questions: [question(1)], answers: { 1: 'a' } });
  const input = screen.getByTestId('input-1');
  await pressNext();
  // `userEvent` respects `pointerEvents`, so the style of the locked page blocks this typing.
  await userEvent.type(input, 'b');
  expect(input).toHaveProp('value', submitted()[1]);

  await act(async () => fail());
  // Typing appends to the current value, so 'a' becomes 'ab' now that the page is unlocked.
  await userEvent.type(input, 'b');
  await pressNext();
  expect(submitted()).toEqual({ 1: 'ab' });
});

// The format adds the question id as a prefix, so 'x' becomes '1:x' while the date stays as it was
// entered.
test('formatInput applies to typed answers but not to dates', async () => {
  const questions = [question(1), question(2, { response_type: 'CALENDAR' })];
  const formatInput = (id: number, value: Answer) => `${id}:${String(value)}`;
  await show({ questions, formatInput });
  type(1, 'x');
  type(2, '2026-01-31');
  await pressNext();
  expect(submitted()).toEqual({ 1: '1:x', 2: '2026-01-31' });
});

test('fills hidden inputs even on an immediate submit', async () => {
  const hidden = (id: number, description: string, helper: string) =>
    question(id, { response_type: 'HIDDEN_INPUT', description, helper });
  // Hidden inputs have no field in the registry here. Question 1 is there to give access to
  // `onCheckLocation`, and as it is never answered, it is not in the result.
  const questions = [
    question(1),
    hidden(2, 'custom', 'last_word'),
    hidden(3, 'quest', 'store.id'),
    hidden(4, '', 'in_dropoff_location_radio'),
  ];
  const quest: Quest = { id: 'Q', type: 'SALES', status: 'IN_PROGRESS', store: { id: 5 } };
  await show({ questions, quest });
  act(() => inputs.get(1)?.page.onCheckLocation(false));
  await pressNext();
  // The value read from the quest stays the number 5, while the location check is stored as the
  // text '0' or '1'.
  expect(submitted()).toEqual({ 2: '2', 3: 5, 4: '0' });
  act(() => inputs.get(1)?.page.onCheckLocation(true));
  await pressNext();
  expect(submitted()[4]).toBe('1');
});

/**
 * The position that the mocked location reports, from which the distances below are counted.
 */
const here = { latitude: 19, longitude: -99 };
/** One degree of latitude is 111.2 kilometres. */
const north = (km: number) => ({ latitude: 19 + km / 111.195, longitude: -99 });
/**
 * Its distances all differ, so a result shows which one was used: 3 km from `here` to the
 * drop-off, 1 km to the reverse geolocation and 4.2 as the given delivery distance.
 */
const delivery: Quest = {
  id: 'Q',
  type: 'DELIVERY_SHOPPER',
  status: 'IN_PROGRESS',
  deliveryDistance: 4.2,
  pickingAndDelivery: { dropOffLocation: north(3), reverseGeolocation: north(1) },
};
/**
 * For the quest above, 'original_' gives 3.000, while 'reversed_' and no kind both give 1.000.
 */
const distance = (id: number, kind = '') =>
  question(id, {
    response_type: 'HIDDEN_INPUT',
    description: 'custom',
    helper: `quorviro_${kind}delivery_distance`,
  });

/**
 * Returns the spy so that a test can make later fixes fail. Calling this again puts the successful
 * fix back.
 */
function mockPosition() {
  const coords = { ...here, accuracy: 5, altitude: null, heading: null, speed: null };
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  return jest.spyOn(location, 'getFix').mockResolvedValue({ coords, timestamp: 7, mock: false });
}

test('adds the distance to the customer, also if the page was submitted before', async () => {
  const getFix = mockPosition();
  store.dispatch(actions.SubmissionActions.setInitQuest('Q'));
  const onChangeAnswers = jest.fn();
  const task = { quest: delivery, questId: 'Q', questType: delivery.type, isFooter: true };
  const questions = [distance(0), distance(1, 'original_'), distance(2, 'reversed_')];
  await show({ questions, ...task, onChangeAnswers });
  await pressNext();
  const found = { 0: '1.000', 1: '3.000', 2: '1.000' };
  await waitFor(() => expect(onChangeAnswers).toHaveBeenLastCalledWith(found));
  // The press came before the distances were known, so they are not in the submission and reach
  // the caller through `onSave` instead.
  expect(submitted()).toEqual({});
  expect(Object.fromEntries(onSave.mock.calls as [number, string][])).toEqual(found);
  const record = store.getState().submission.quests.Q;
  expect(record).toMatchObject({ realDistance: '4.200', dropOffLocation: north(3) });

  onSave.mockClear();
  // Without a fix the page reports 10000.000 as the distance, but that value must not be
  // persisted.
  getFix.mockRejectedValue(new Error('none'));
  await show({ questions: [distance(4)], ...task, onChangeAnswers });
  await pressNext();
  await waitFor(() => expect(onChangeAnswers).toHaveBeenLastCalledWith({ 4: '10000.000' }));
  expect(onSave).not.toHaveBeenCalled();
});

// Each row gives the changes to the quest, the changes to the record, the stored distance and the
// expected one. A new measurement would give 1.000, so 0.012 in the last column means that the
// stored value was kept.
test.each<[string, Partial<Quest>, Partial<SubmissionRecord>, string | undefined, unknown]>([
  ['is measured at each opening before the delivery', {}, {}, '9.000', '1.000'],
  ['stays once the order was delivered', {}, { localState: 'DELIVERED' }, '0.012', '0.012'],
  ['stays once it was submitted', {}, { localState: 'SUBMITTED' }, '0.012', '0.012'],
  ['stays in a correction', { countSoftReject: 1 }, {}, '0.012', '0.012'],
  ['is not measured after the delivery', {}, { localState: 'DELIVERED' }, undefined, undefined],
  ['is not measured after one with another phone', {}, { delivered: true }, undefined, undefined],
])('the distance to the customer %s', async (_what, more, progress, before, after) => {
  mockPosition();
  store.dispatch(
    actions.SubmissionActions.setNewSubmission({ ...createSubmissionRecord('Q'), ...progress }),
  );
  jest.useFakeTimers();
  const quest = { ...delivery, ...more };
  // With no earlier distance the key is left out, so the question has no answer at all.
  const answers: Answers = before === undefined ? {} : { 0: before };
  await show({ questions: [distance(0)], quest, questId: 'Q', answers });
  // Gives a measurement two seconds to finish, so an unchanged value means that none was made and
  // not that it came late.
  await act(() => jest.advanceTimersByTimeAsync(2000));
  await pressNext();
  // Goes before the assertion, so that a failed row does not leave fake timers to the next tests.
  jest.useRealTimers();
  expect(submitted()[0]).toBe(after);
});

// The first attempt sends a and b and stops when b fails, so c is not sent. The retry sends b and
// c, which makes four uploads for three photos.
test('a retry uploads only the remaining photos and submits once', async () => {
  const uploads = holdUploads();
  const photos = ['a.jpg', 'b.png', 'c.jpg'].map(photo);
  await show({
    questions: [question(1, { response_type: 'IMAGE_LOADER' })],
    answers: { 1: photos },
  });
  await pressNext();
  // A second press during the upload must not start another one.
  await pressNext();
  await uploads.arrive('A');
  await uploads.fail();
  screen.getByText('S3 (500)');
  expect(onSubmit).not.toHaveBeenCalled();
  // The full list is saved after each upload, here with only the first photo having its `remote`.
  expect(onSave).toHaveBeenLastCalledWith(1, [{ ...photos[0], remote: 'A' }, ...photos.slice(1)]);

  await pressNext();
  expect(screen.queryByText('S3 (500)')).toBeNull();
  // A promise that never settles keeps the page busy, so the last press cannot submit again.
  onSubmit.mockReturnValueOnce(new Promise(() => {}));
  await uploads.arrive('B');
  await uploads.arrive('C');
  await pressNext();
  expect(uploads.sent()).toEqual(['a.jpg', 'b.png', 'b.png', 'c.jpg']);
  expect(onSubmit).toHaveBeenCalledTimes(1);
  expect((submitted()[1] as ImageAnswer[]).map(({ remote }) => remote)).toEqual(['A', 'B', 'C']);
});

// The camera photo is sent with its own metadata plus the quest id. For the gallery photo just the
// quest id and a timestamp are sent.
test('uploads position and time metadata for camera photos but not gallery photos', async () => {
  const shot = { mocked: '0', accuracy: 5, timestamp: 7 };
  const photos = [
    { ...photo('a.jpg'), meta: shot },
    { ...photo('b.jpg'), meta: { mocked: '0', gallery: true } },
  ] as ImageAnswer[];
  jest.mocked(putImage).mockResolvedValue({ data: 'A', error: null, traceId: 't' });
  const questions = [question(1, { response_type: 'IMAGE_LOADER' })];
  await show({ questions, questId: 'Q', answers: { 1: photos } });
  await pressNext();
  expect(jest.mocked(putImage).mock.calls.map(([{ metadata }]) => metadata)).toEqual([
    { ...shot, questId: 'Q' },
    { questId: 'Q', timestamp: expect.any(Number) },
  ]);
});

test('uploads a photo with a mocked location only when the flag allows it', async () => {
  const uploads = holdUploads();
  const taken: ImageAnswer = { ...photo('a.jpg'), meta: { mocked: '1', gallery: true } };
  await show({
    questions: [question(1, { response_type: 'IMAGE_LOADER' })],
    answers: { 1: [taken] },
  });
  // The mocked flag returns undefined, which counts as off, so the press ends with a message
  // before anything is sent.
  await pressNext();
  screen.getByText(strings.mocked_gps_message);
  expect(uploads.sent()).toEqual([]);

  // Applies to one evaluation only, so the flag is off again afterwards.
  jest.mocked(evaluateFlag).mockReturnValueOnce(true);
  await pressNext();
  await uploads.arrive('A');
  expect(submitted()).toEqual({ 1: [{ ...taken, remote: 'A' }] });
});

test('submits changes made during the upload', async () => {
  const uploads = holdUploads();
  const questions = [
    question(1, { response_type: 'IMAGE_LOADER' }),
    question(2, { required: true }),
  ];
  const given: Answers = { 1: [photo('a.jpg')], 2: 'old' };
  const update = await show({ questions, answers: given });
  await pressNext();
  // Both changes come while the first photo is still uploading. The late photo joins the same
  // upload, and the emptied answer has to be validated again before the submission.
  act(() => inputs.get(1)?.onChange([photo('a.jpg'), photo('late.jpg')]));
  type(2, '');
  await uploads.arrive('A');
  // The parent stores the uploaded answer and passes it back.
  update({ answers: { ...given, 1: onSave.mock.lastCall?.[1] as ImageAnswer[] } });
  // The answers passed back still have 'old' for question 2, but the later edit wins, so the page
  // turns out invalid once the uploads are done.
  await uploads.arrive('L');
  expect(onSubmit).not.toHaveBeenCalled();
  screen.getByText('You need to enter a Title 2.');

  type(2, 'new');
  // Both photos are uploaded by now, so this press submits without sending them again.
  await pressNext();
  expect(submitted()).toEqual({
    1: [
      { ...photo('a.jpg'), remote: 'A' },
      { ...photo('late.jpg'), remote: 'L' },
    ],
    2: 'new',
  });
});

test('a discarded photo leaves the stored answer, and nothing else changes there', async () => {
  const uploads = holdUploads();
  const [sent, failed, added] = [{ ...photo('a'), remote: 'A' }, photo('b'), photo('c')];
  // Takes the photos that remain. When none do, the answer becomes null and not an empty list.
  const discard = (...left: ImageAnswer[]) =>
    act(() => inputs.get(1)?.onChange(left.length > 0 ? left : null));
  const questions = [question(1, { response_type: 'IMAGE_LOADER', required: true }), question(2)];
  const update = await show({ questions, answers: { 1: [sent, failed], 2: 'stored' } });
  type(2, 'typed');
  act(() => inputs.get(1)?.onChange([sent, failed, added]));
  // Adding a photo alone persists nothing.
  expect(onSave).not.toHaveBeenCalled();
  discard(failed, added);
  // The stored list loses `sent`, but does not gain `added`, which was never stored.
  expect(onSave.mock.calls).toEqual([[1, [failed]]]);
  // The parent passes back what it has stored.
  update({ answers: { 1: onSave.mock.lastCall?.[1] as ImageAnswer[], 2: 'stored' } });
  expect(inputs.get(1)?.answer).toEqual([failed, added]);
  discard(failed);
  // The photo discarded here was not in the stored answer, so there is nothing to save.
  expect(onSave).toHaveBeenCalledTimes(1);

  await pressNext();
  discard();
  expect(onSave).toHaveBeenLastCalledWith(1, null);
  await uploads.arrive('B');
  // The upload of b ends after b was discarded, and its arrival must not put it back.
  expect(onSave).toHaveBeenCalledTimes(2);

  screen.unmount();
  // A stored null counts as no answer: question 1 fails as required, and the null of question 9 is
  // left out of the submission.
  await show({ questions, answers: { 1: null, 2: 'stored', 9: null } });
  await pressNext();
  screen.getByText('This field is required');
  act(() => inputs.get(1)?.onChange([sent]));
  await pressNext();
  expect(submitted()).toEqual({ 1: [sent], 2: 'stored' });
});

// The page saves after A and again after C, but not after B, whose photo was deleted while it was
// being sent. The last save also drops the first photo, although its upload had succeeded.
test('a photo that was discarded after leaving the page stays out of the stored answer', async () => {
  const uploads = holdUploads();
  const questions = [question(1, { response_type: 'IMAGE_LOADER' })];
  const photos = ['sent', 'sending', 'kept'].map(photo);
  await show({ questions, answers: { 1: photos } });
  await pressNext();
  await uploads.arrive('A');
  screen.unmount();
  deleteImages(['sent', 'sending']);
  await uploads.arrive('B');
  await uploads.arrive('C');
  expect(onSave).toHaveBeenCalledTimes(2);
  expect(onSave).toHaveBeenLastCalledWith(1, [{ ...photo('kept'), remote: 'C' }]);
});

test('drops an answer whose question is hidden during the upload', async () => {
  const uploads = holdUploads();
  const questions = [
    question(1, { response_type: 'IMAGE_LOADER' }),
    question(2),
    question(3, { condition: "'{2}' == 'yes'" }),
  ];
  await show({ questions, answers: { 1: [photo('a.jpg')], 2: 'yes', 3: 'why' } });
  await pressNext();
  // Question 3 was visible and answered at the press. Visibility is worked out again after the
  // upload, so its answer is dropped.
  type(2, 'no');
  await uploads.arrive('A');
  expect(submitted()).toEqual({ 1: [{ ...photo('a.jpg'), remote: 'A' }], 2: 'no' });
});

// Question 4 is listed before the questions it depends on, so a check that relied on list order
// would fail. Changing question 1 hides 2, then 3, then 4, although the answers that 3 and 4 ask
// for are still held.
test('hides every question that depends on a hidden one, at any depth', async () => {
  const questions = [
    question(4, { condition: "'{3}' == 'c' && '{1}' != 'x'", required: true }),
    question(1),
    question(2, { condition: "'{1}' == 'a'" }),
    question(3, { condition: "'{2}' == 'b'" }),
  ];
  const shown = () => [1, 2, 3, 4].filter((id) => screen.queryByTestId(`input-${id}`));
  await show({ questions, answers: { 1: 'a', 2: 'b', 3: 'c' } });
  type(1, 'no');
  expect(shown()).toEqual([1]);
  type(1, 'a');
  expect(shown()).toEqual([1, 2, 3, 4]);
  // Answers of hidden questions are kept in the page and return with the question, but they are
  // not submitted.
  expect(screen.getByTestId('input-3').props.value).toBe('c');

  type(1, 'no');
  await pressNext();
  expect(submitted()).toEqual({ 1: 'no' });
});

/** Opens a page of a task whose record has these answers. */
async function showTaskPage(
  questId: string,
  separateAnswers: Answers,
  props: Parameters<typeof show>[0],
) {
  // The log is emptied before each test, so entries mean that a page of this test was opened
  // earlier. It must be left before the next one opens.
  if (rendered.length > 0) screen.unmount();
  const record = { ...createSubmissionRecord(questId), separateAnswers };
  store.dispatch(actions.SubmissionActions.setNewSubmission(record));
  // The section, user and quest id together make the page a kept one. Without any of them, each
  // opening starts a new page.
  const page = { section: 'separateAnswers', userId: 'ana', answers: separateAnswers } as const;
  return show({ ...page, questId, ...props });
}
/**
 * Undefined when the task has no drafts.
 */
const draftsOf = (questId: string) => store.getState().drafts.tasks[questId];

test('a task page keeps what was entered until the task is submitted', async () => {
  const hidden = (id: number, helper: string) =>
    question(id, { response_type: 'HIDDEN_INPUT', description: 'custom', helper });
  const questions = [
    ...[1, 2, 3].map((id) => question(id)),
    hidden(4, 'app_version'),
    hidden(5, 'in_dropoff_location_radio'),
  ];
  const open = async (answers: Answers, questId = 'Q') => {
    await showTaskPage(questId, answers, { questions, quest: delivery });
    return [1, 2, 3].map((id) => screen.getByTestId(`input-${id}`).props.value as string);
  };
  await open({ 1: 'old', 2: 'old', 3: 'old' });
  type(1, 'new');
  type(2, 'other');
  // Typing the stored value again leaves no draft for question 2, so a newer stored value can
  // replace it at the next opening.
  type(2, 'old');
  // Clearing an answer is a change too. The draft holds null, so the old value does not return.
  act(() => inputs.get(3)?.onChange(null));
  act(() => inputs.get(1)?.page.onCheckLocation(false));
  await pressNext();
  expect(submitted()).toHaveProperty('4');
  // Nothing has stored them, and the other hidden input is filled at each opening.
  expect(draftsOf('Q')).toEqual({ separateAnswers: { answers: { 1: 'new', 3: null, 5: '0' } } });
  const since = { 1: 'old', 2: 'stored since', 3: 'old' };
  // Question 1 keeps its draft, 2 takes the newer stored value, and 3 stays empty.
  expect(await open(since)).toEqual(['new', 'stored since', '']);
  // Orders of one batch often share a form.
  expect(await open({}, 'another')).toEqual(['', '', '']);
  await open(since);
  clearKeptPages('Q');
  // The page is still open here, but once its task has been cleared, typing must not create a new
  // draft.
  type(1, 'after the submission');
  expect(draftsOf('Q')).toBeUndefined();
  expect(await open({})).toEqual(['', '', '']);
});

// Both pages belong to the same task and section, so their drafts share one entry and must end
// separately.
test('a draft ends when its page is accepted, and only its own questions do', async () => {
  const pages = [1, 2].map((id) => ({ questions: [question(id)] }));
  for (const page of pages) {
    await showTaskPage('Q', {}, page);
    type(page.questions[0]?.id ?? 0, 'typed');
  }
  const { setSeparateQuestionAnswer } = actions.SubmissionActions;
  // The answer is stored inside `onSubmit`, because the page updates its draft straight after that
  // call. Only question 2 then matches the record, and the draft of question 1 stays.
  onSubmit.mockImplementationOnce((answers: Answers) =>
    store.dispatch(setSeparateQuestionAnswer(2, answers[2] ?? null, 'Q')),
  );
  await pressNext();
  expect(draftsOf('Q')).toEqual({ separateAnswers: { answers: { 1: 'typed' } } });
  // The store outlives the test, so the remaining draft is removed here.
  clearKeptPages('Q');
});

// The second opening reuses the page with the typed answer 2, but takes the answers to other
// pages' questions from the new props. Answer 1 is no longer among them and must be gone.
test('a cached page does not bring back an answer removed on another page', async () => {
  const questions = [question(2)];
  await showTaskPage('pages', { 1: 'discarded', 3: 'kept' }, { questions });
  type(2, 'typed');
  const onChangeAnswers = jest.fn();
  await showTaskPage('pages', { 3: 'kept' }, { questions, onChangeAnswers });
  expect(onChangeAnswers).toHaveBeenLastCalledWith({ 2: 'typed', 3: 'kept' });
});

test('renders a question added later, and keeps the button on an empty task page', async () => {
  const update = await show({ questions: [question(1)] });
  update({ questions: [question(1), question(2)] });
  screen.getByTestId('input-2');
  update({ questions: [] });
  expect(screen.queryByTestId('forms-nextButton')).toBeNull();
  // The section alone keeps the button here, as the page still has no questions.
  update({ questions: [], section: 'headerAnswers' });
  screen.getByTestId('forms-nextButton');
});
