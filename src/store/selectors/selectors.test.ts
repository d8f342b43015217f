import { configureStore } from '@reduxjs/toolkit';
import { type CommsMessage } from '@/model/Comms';
import { type ImageAnswer } from '@/model/Form';
import { type ReattemptRecord } from '@/model/Submission';
import { setBrandDomainByQuest } from '@/store/domain';
import { reducers } from '@/store/reducers';
import { actions, selectors } from '@/store/storeIndex';
import { testChecks } from '@/store/testChecks';

const { CommsActions, ProductActions, SubmissionActions } = actions;
const { CommsSelector, ProductSelector, SubmissionSelector } = selectors;

function openStore(batchId: string, ids: string[]) {
  const store = configureStore({
    reducer: reducers,
    middleware: (defaults) => defaults(testChecks),
  });
  ids.forEach((id) => store.dispatch(SubmissionActions.setInitQuest(id)));
  store.dispatch(SubmissionActions.setQuestId(ids[0] ?? ''));
  store.dispatch(SubmissionActions.setQuestBatchId(batchId));
  return store;
}

test('batch selectors skip the batch prefix, empty tasks and tasks outside the batch', () => {
  const { dispatch, getState } = openStore('BTCH1,q1,q2', ['q1', 'q2', 'q3']);
  dispatch(SubmissionActions.setProductState('p1', 'IN_CART', 'q2'));
  dispatch(SubmissionActions.setProductState('p1', 'IN_CART', 'q3'));
  const states = SubmissionSelector.selectAllProductsStateByBatch(getState());
  expect(states).toEqual({ q2: { p1: 'IN_CART' } });
  expect(SubmissionSelector.selectStockoutsAnsweredByBatch(getState())).toEqual({ q1: [], q2: [] });

  // An unrelated change returns the same reference.
  dispatch(SubmissionActions.setProductState('p2', 'IN_CART', 'q3'));
  dispatch(SubmissionActions.setAtStore(true, 'q2'));
  expect(SubmissionSelector.selectAllProductsStateByBatch(getState())).toBe(states);
});

test.each([
  ['BTCH1,q1,q2', ['q1'], false],
  ['BTCH1,q1,q2', ['q1', 'q2'], true],
  ['BTCH1,q1,gone', ['q1'], false],
  ['BTCH1', [], true],
  ['', ['q2'], false],
  ['', ['q1'], true],
])('batch "%s" with %j started: %s', (batchId, started, expected) => {
  const { dispatch, getState } = openStore(batchId, ['q1', 'q2']);
  for (const id of started) {
    dispatch(SubmissionActions.setQuestStatusFlag('PRODUCT_HAS_INITIALIZED', id));
    dispatch(SubmissionActions.setLocalState('FormPickingProductList', id));
  }
  expect(SubmissionSelector.selectInitializedPerBatch(getState())).toBe(expected);
  expect(SubmissionSelector.selectPickingStartedPerBatch(getState())).toBe(expected);
});

test('collects the comments and photos of earlier delivery attempts', () => {
  const { dispatch, getState } = openStore('', ['q1']);
  const photos = ['f1', 'f2'].map((remote): ImageAnswer => ({ local: '', remote, meta: {} }));
  const attempt = { currentAttempt: 2, currentAttemptDay: 1 } as ReattemptRecord;
  const retryingPayload = [{ ...attempt, evidence: { 1: 'closed', 2: photos, 3: 'no bell' } }];
  dispatch(SubmissionActions.updateReattempts({ questId: 'q1', retryingPayload }));
  expect(SubmissionSelector.getReattemptAnswersForSubmission(getState(), 'q1')).toEqual({
    comment: 'closed | Reintento 2  \n no bell | Reintento 2  \n ',
    evidences: { type: 'images', values: ['f1', 'f2'] },
  });
  expect(SubmissionSelector.getReattemptsLeft(getState(), 'q1')).toBeNaN();
  dispatch(setBrandDomainByQuest({ reattemptSettings: { attemptsPerDay: 3 } }));
  expect(SubmissionSelector.getReattemptsLeft(getState(), 'q1')).toBe(0);
});

const message = (uuid: string, more: Partial<CommsMessage>): CommsMessage => ({
  uuid,
  origin: 'chat',
  event: 'SUCCESSFUL_SENT_MESSAGE',
  senderType: 'client',
  ...more,
});

test('selects messages by task, and does not count bot messages', () => {
  const { dispatch, getState } = openStore('', ['q1']);
  [
    message('own', { questId: 'q1' }),
    message('inData', { data: { questId: 'q1' }, read: true }),
    message('bot', { questId: 'q1', senderType: 'quorvi_bot' }),
    message('hidden', { questId: 'q1', data: { hiddenMessage: true } }),
    message('stockout', { questId: 'q1', origin: 'stockout_replacement' }),
    message('shown', { questId: 'q1', origin: 'stockout_replacement', data: { showInChat: true } }),
    message('other', { questId: 'q2' }),
  ].forEach((each) => dispatch(CommsActions.setMessageComms(each)));

  const uuids = () => CommsSelector.getMessages(getState()).map(({ uuid }) => uuid);
  const chat = CommsSelector.getChatMessages(getState(), 'q1').map(({ uuid }) => uuid);
  expect(chat).toEqual(['own', 'inData', 'bot', 'shown']);
  expect(CommsSelector.getUnreadMessagesCount(getState(), ['q1', 'q2'])).toBe(2);
  expect(CommsSelector.getMessagesCount(getState(), 'q1')).toBe(2);
  const counts = CommsSelector.getUnreadMessagesCounts(getState(), ['q1', 'q2']);
  expect(counts).toEqual({ q1: 1, q2: 1 });
  expect(CommsSelector.getUnreadMessagesCounts(getState(), ['q1', 'q2'])).toBe(counts);

  // A message to another customer does not re-render this chat.
  const shown = CommsSelector.getChatMessages(getState(), 'q1');
  dispatch(CommsActions.setMessageComms(message('later', { questId: 'q3' })));
  expect(CommsSelector.getChatMessages(getState(), 'q1')).toBe(shown);
  dispatch(CommsActions.removeMessage('later'));

  dispatch(CommsActions.removeMessagesByQuest('q1'));
  expect(uuids()).toEqual(['other']);
});

test('the read flag updates every message with that id, the status only the first', () => {
  const { dispatch, getState } = openStore('', []);
  dispatch(CommsActions.setMessageComms(message('m', {})));
  dispatch(CommsActions.setMessageComms(message('m', {})));
  const before = CommsSelector.getMessages(getState());
  dispatch(CommsActions.setRead('m', true));
  dispatch(CommsActions.updateStatusMessageComms('m', 'sent'));
  dispatch(CommsActions.updateStatusMessageComms('unknown', 'sent'));
  const marks = CommsSelector.getMessages(getState()).map(({ read, status }) => [read, status]);
  expect(marks).toEqual([
    [true, 'sent'],
    [true, undefined],
  ]);
  expect(before[0]?.read).toBeUndefined();
});

test('picking events are logged by task until the backend has them', () => {
  const { dispatch, getState } = openStore('', []);
  const product = { sku: 's1', attributes: { weightable: 'yes', units: 'KGM' } };
  const log = (questId: string) =>
    dispatch(
      ProductActions.updateProduct({
        actionType: 'PRODUCT_FOUND',
        questId,
        product,
        quantity: 1.5,
      }),
    );
  log('q1');
  log('q2');
  dispatch(ProductActions.createPickingList('PICKING_LIST', ['s1'], 'q1'));
  dispatch(ProductActions.createPickingList('PICKING_LIST', ['s2'], 'q2'));
  expect(ProductSelector.getProductsByQuestID(getState(), 'q1')).toEqual([
    {
      sku: 's1',
      quantity: '1.5',
      unit: 'KGM',
      weightable: false,
      department: undefined,
      event: 'PRODUCT_FOUND',
      reference: undefined,
      logged_at: expect.stringMatching(/^\d{4}-\d\d-\d\dT.*Z$/),
    },
  ]);
  dispatch(ProductActions.removeLog('q1'));
  expect(ProductSelector.getProductsByQuestID(getState(), 'q1')).toBeUndefined();
  expect(ProductSelector.getPickingListByQuestId(getState(), 'q1')).toBeUndefined();
  expect(ProductSelector.getProductsByQuestID(getState(), 'q2')).toHaveLength(1);
  expect(ProductSelector.getPickingListByQuestId(getState(), 'q2')).toEqual(['s2']);
});

test('a payload that is not an array clears the tasks', () => {
  const { dispatch, getState } = openStore('', []);
  dispatch({ type: 'GET_QUESTS_BY_USER', payload: [{ id: 'q1' }] });
  expect(getState().quests.reservations).toHaveLength(1);
  dispatch({ type: 'GET_QUESTS_BY_USER' });
  expect(getState().quests.reservations).toEqual([]);
});
