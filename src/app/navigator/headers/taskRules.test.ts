import { type Quest } from '@/model/Quest';
import { calledOrderOf, callOf, pickingGoesToTop, type Step, stepOf } from './taskRules';

const quest = (id: string) => ({ id }) as Quest;
const step = (name: string, screen: Step['screen'] = {}, opened: Step['opened'] = {}): Step => ({
  name,
  opened,
  screen,
});

test.each([
  ['FormPickingCashier', {}, true],
  ['FormPickingCashier', { ignorePopToTop: true }, false],
  ['FormPickingBellvoOrdersList', { ignorePopToTop: true }, true],
  ['FormPickingCustoms', {}, false],
])('going back from %s with %j', (name, screen, isToTop) => {
  expect(pickingGoesToTop(step(name, screen))).toBe(isToTop);
});

const [one, two] = [quest('1'), quest('2')];

test.each<[string, Step, ReturnType<typeof callOf>]>([
  [
    'a batch, to choose from',
    step('FormPickingProductList', { quest: one }, { batchedQuests: [one, two] }),
    [one, 'FORM_PICKING_PRODUCT_LIST', undefined, [one, two]],
  ],
  [
    'a single order',
    step('FormPickingProductList', { quest: one }, { batchedQuests: [two] }),
    [two, 'FORM_PICKING_PRODUCT_LIST', undefined],
  ],
  [
    'the order at the cashier',
    step('FormPickingCashier', { quest: one }, { batchedQuests: [one, two] }),
    [one, 'FORM_PICKING_CASHIER', undefined],
  ],
  ['no order', step('FormPickingProductList', { quest: one }), undefined],
])('the phone button calls %s', (_, where, call) => {
  expect(callOf(where)).toEqual(call);
});

const batchedQuests = [one, two].map((order, index) => ({ ...order, index, color: '' }));

test.each<[string, Step['screen'], string]>([
  ['the order on screen', { quest: one, batchedQuests, shownOrderId: '2' }, '2'],
  ['the order of the map', { quest: two, batchedQuests }, '2'],
  ['the only order', { quest: one, shownOrderId: '1' }, '1'],
  ['the order that the step was opened with', {}, '1'],
])("a delivery step's phone button calls %s", (_, params, id) => {
  expect(calledOrderOf(step('FormDeliverySummary', params, { quest: one }))?.id).toBe(id);
});

test('a screen inside a drawer configures the header through its own params', () => {
  const route = { key: 'a', name: 'FormPickingProductList', params: { quest: one } };
  const inner = { name: 'PickingList', params: { quest: one, title: 'Ana' } };
  const state = { routes: [{ key: 'a', name: route.name, state: { routes: [inner] } }] };
  expect(stepOf(route, state)).toEqual({
    name: route.name,
    opened: { quest: one },
    screen: inner.params,
  });
  expect(stepOf(route, { routes: [] }).screen).toEqual({ quest: one });
});
