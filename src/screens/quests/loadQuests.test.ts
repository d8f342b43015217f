/*
 * Checks which query supplies the list for each kind of store and worker, and which batch members
 * survive preparation. The API module is mocked as a whole, so each test has to define the
 * responses it relies on.
 */
import {
  getEligibleQuestsByStore,
  getQuestById,
  getQuestsByStore,
  getQuestsByUser,
} from '@/services/api/graphqlApi';
import { testQuest } from '@/services/quests/testQuest';
import { evaluateQuestsRequest, prepareQuests } from './loadQuests';

jest.mock('@/services/api/graphqlApi');

const listOf = (...ids: string[]) => ({
  data: ids.map((id) => testQuest({ id })),
  error: null,
  traceId: 't',
});

// Each query answers with a different id, so the id that comes back reveals which one was used.
test.each([
  ['a store', 'free here', 1, { showOrderHandlersLayout: false, isBooking: false }],
  ['an orders-handler store', 'own', 1, { showOrderHandlersLayout: true, isBooking: false }],
  ['the shifts there', 'free here', 1, { showOrderHandlersLayout: true, isBooking: true }],
  ['a training', 'all here', 163, { showOrderHandlersLayout: false, isBooking: false }],
])('the list of %s shows the tasks that are %s', async (_, shown, userTypeId, layout) => {
  // Needed in every row: the store branches also call this query in the background, and its answer
  // must not end up in their list.
  jest.mocked(getQuestsByUser).mockResolvedValue(listOf('own'));
  jest.mocked(getEligibleQuestsByStore).mockResolvedValue(listOf('free here'));
  jest.mocked(getQuestsByStore).mockResolvedValue(listOf('all here'));
  const { evaluatedQuests } = await evaluateQuestsRequest(
    { id: 2, userId: '9', userTypeId },
    layout,
  );
  expect(evaluatedQuests).toEqual(listOf(shown));
});

test('an order of a batch that went to somebody else is not listed', async () => {
  const batching = { batchId: 'BTCH1,a,b,c' };
  // Only "a" is loaded. Of the two fetched by id, "b" is reserved by worker 9 and joins the batch,
  // while "c" belongs to worker 8 and is left out.
  jest.mocked(getQuestById).mockImplementation(async ({ questId }) => {
    const userId = questId === 'b' ? '9' : '8';
    const data = testQuest({ id: questId, batching, reservation: { userId } });
    return { data, error: null, traceId: 't' };
  });
  const [batch, ...others] = await prepareQuests([testQuest({ id: 'a', batching })], '9', false);
  expect(batch?.batchedQuests?.map(({ id }) => id)).toEqual(['a', 'b']);
  expect(others).toEqual([]);
});
