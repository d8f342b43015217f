/*
 * Tests what the submission screen reports to the backend before and after it submits an order,
 * when requests fail or their responses get lost. Each case goes through `end`, which creates an
 * order in the simulated backend, queues the failures, opens the form's footer and presses the end
 * button. The tests then compare what the backend received with what the screen shows.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type Quest, type QuestType } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { backend, renderScreen } from '@/testing';
import { addOrder } from '../../../../backend/world/orderBuilder';
import { FormFooter } from '../FormFooter';
import { FormSubmission } from './FormSubmission';

// The mock returns a function because the focus effect uses the result as its cleanup.
jest.mock('@/platform/lifecycle/backButton', () => ({ onBackPress: () => () => {} }));

const COURIER = 'DELIVERY_SHOPPER';
/** Picks an order that a courier delivers. */
const PICKER = 'PICKING_DELIVERY_SHOPPER';

/** Passes an order's last page, which opens the submission. The first reports get these answers. */
async function end(
  type: QuestType,
  answers: (number | 'lost')[],
  path = '/in-progress',
  progress: Partial<SubmissionRecord> = {},
  countSoftReject = 0,
) {
  // The settings are the same for both types, so they cannot explain why only one of them leads to
  // a survey.
  const { id } = addOrder(backend.world, {
    type,
    order: { splittedFlow: type === PICKER },
    settings: { whatsappUpdates: true, npsURL: 'https://survey.test' },
  });
  backend.world.tasks.start(id, '1001');
  // `countSoftReject` is set on the copy handed to the screen, not on the backend's task.
  const quest: Quest = { ...backend.world.tasks.getOrThrow(id), countSoftReject };
  // Each outage serves one request, so `[503, 503]` spoils two requests to `path` and later ones
  // get through.
  const outage = { path, times: 1 };
  backend.world.outages.push(...answers.map((answer) => ({ ...outage, answer })));
  const options = { screens: { FormSubmission }, records: { [id]: progress } };
  await renderScreen(FormFooter, 'FormFooter', { quest, schema: {} }, options);
  // `queryByText` returns null instead of throwing, so the helper carries on if the button is not
  // there.
  const button = screen.queryByText(strings.endTask);
  if (button) fireEvent.press(button);
  // These are functions so that `waitFor` reads the backend's current state on each try.
  return {
    statuses: () => backend.world.progress.map(({ status }) => status),
    isSubmitted: () => backend.world.submissions.has(id),
    finalOrders: () => backend.world.asked.filter((each) => each.path.includes('/publish')).length,
  };
}

// One 503 is made up for by an automatic repeat. After a lost response the status is still listed
// only once. Two 400s leave no status at all, yet the order is submitted.
test.each<[string, QuestType, (number | 'lost')[], unknown[]]>([
  ['repeats a lost delivery', COURIER, [503], ['DELIVERED']],
  ['does not repeat a delivery after a lost response', COURIER, ['lost'], ['DELIVERED']],
  ['gives up on a refused delivery', COURIER, [400, 400], []],
  ['repeats a lost handover', PICKER, [503], ['READY_FOR_DELIVERY']],
  ['gives up on a refused handover', PICKER, [400, 400], []],
])('the submission %s', async (_what, type, answers, expected) => {
  const { statuses, isSubmitted } = await end(type, answers);
  await waitFor(() => expect(isSubmitted()).toBe(true));
  expect(statuses()).toEqual(expected);
});

test.each<[QuestType, string]>([
  [COURIER, 'DELIVERED'],
  [PICKER, 'READY_FOR_DELIVERY'],
])('a %s submits nothing until %s has arrived', async (type, status) => {
  // Two 503s use up the first try and its automatic repeat, so the failure view appears and the
  // worker has to press Retry.
  const { statuses, isSubmitted } = await end(type, [503, 503]);
  const retry = await screen.findByText(strings.errorRetry);
  expect(isSubmitted()).toBe(false);
  fireEvent.press(retry);
  await waitFor(() => expect(isSubmitted()).toBe(true));
  expect(statuses()).toEqual([status]);
  // Only a delivery brings the customer the survey.
  const surveys = () => backend.world.sent.filter(({ path }) => path === 'orderdelivered');
  // Waiting for the result first matters for the picker: an expected count of zero would otherwise
  // pass before anything could have been sent.
  await screen.findByText(strings.questCompleted);
  await waitFor(() => expect(surveys()).toHaveLength(type === COURIER ? 1 : 0));
});

/**
 * Kept in the order's record, this stands for a final order whose arrival was never confirmed.
 */
const unconfirmedFinalOrder = { skus: [], quest_id: 'Q' };

// The numbers are the soft-reject count and the expected requests to `/publish`. An order that was
// not delivered and a correction expect none, although their record holds an unconfirmed final
// order.
test.each<[string, (number | 'lost')[], Partial<SubmissionRecord>, number, number]>([
  ['repeated once more if it is lost again', [503, 503], {}, 0, 2],
  ['not repeated after a server error', [500], {}, 0, 1],
  ['not sent for an order that comes back', [], { isReady: true, delivered: false }, 0, 0],
  ['not sent with a correction', [], {}, 1, 0],
])('a lost final order is %s', async (_, answers, progress, countSoftReject, count) => {
  const record = { ...progress, unconfirmedFinalOrder };
  const order = await end(PICKER, answers, '/publish', record, countSoftReject);
  // Only the case with two 503s stops at the failure view and needs a press to go on.
  if (count > 1) fireEvent.press(await screen.findByText(strings.errorRetry));
  await waitFor(() => expect(order.isSubmitted()).toBe(true));
  expect(order.finalOrders()).toBe(count);
});
