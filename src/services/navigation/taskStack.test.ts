import { type Quest } from '@/model/Quest';
import { store, storeReady } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { setTopLevelNavigator } from './navigation';
import { isTaskOpen } from './taskStack';

const visit: Quest = { id: 'V', type: 'MERCHANDISING', status: 'RESERVED' };
const orders: Quest[] = ['A', 'B'].map((id) => ({ id, type: 'SHOPPER', status: 'IN_PROGRESS' }));

const tabs = { name: 'TabNavigator' };
const tasks = (name: string) => ({ ...tabs, state: { routes: [{ name }] } });
const form = (...batchedQuests: Quest[]) => [
  tabs,
  { name: 'FormScreen', params: { quest: batchedQuests[0], batchedQuests } },
];

test.each<[string, object[], string[], boolean]>([
  ['no task', [tasks('QuestsScreen')], [], false],
  ['a form', form(visit), [], true],
  ['a form under another page', [...form(visit), { name: 'ChatScreen' }], [], true],
  ['a visit that was handed in', [...form(visit), { name: 'FormSubmission' }], ['V'], false],
  ['a batch with one order left', form(...orders), ['A'], true],
  ['a batch that was handed in', form(...orders), ['A', 'B'], false],
  ['a web form', [tasks('TaskScreen')], [], true],
  ['a web form under the chat', [tasks('TaskScreen'), { name: 'ChatScreen' }], [], true],
  ['a reserved web form in view', [tasks('QuestScreen')], [], true],
  ['a reserved web form out of view', [tasks('QuestScreen'), { name: 'ChatScreen' }], [], false],
])('%s: a task is open', async (_, routes, submitted, expected) => {
  await storeReady;
  for (const { id } of [visit, ...orders]) {
    store.dispatch(SubmissionActions.setInitQuest(id));
    const time = submitted.includes(id) ? 1 : null;
    store.dispatch(SubmissionActions.setSubmissionTimestamp(time, id));
  }
  const top = routes.at(-1) as { name: string; state?: { routes: { name: string }[] } };
  setTopLevelNavigator({
    dispatch: () => {},
    getRootState: () => ({ routes }) as never,
    getCurrentRoute: () => top.state?.routes[0] ?? top,
  });
  expect(isTaskOpen()).toBe(expected);
});
