/*
 * Checks how task, store and brand settings are merged into one set of flags. Each table row gives
 * a `meta` and the few flags that it is about; the merged set is read from `brand`, the level of
 * the result that carries it. A separate test passes a result back in as `meta`, since it has the
 * same shape as the input.
 */
import { type QuestFeatureFlags, type QuestMeta } from '@/model/TaskSettings';
import { centralizeFeatureFlags } from './taskSettings';

test.each<[string, QuestMeta | undefined, Partial<QuestFeatureFlags>]>([
  [
    'no settings at all',
    undefined,
    { cancelEnabled: true, allowAddProducts: true, checkinDistance: 1, maxTimeToReturn: null },
  ],
  [
    '"off" above does not beat "on" below',
    { task: { ordersHandler: false }, brand: { ordersHandler: true } },
    { ordersHandler: true },
  ],
  [
    'the last level has its own "off"',
    { task: { maxTimeToReturn: null }, brand: { maxTimeToReturn: 0 } },
    { maxTimeToReturn: 0 },
  ],
  [
    'the store may forbid cancelling',
    { store: { cancelEnabled: false }, brand: { cancelEnabled: true } },
    { cancelEnabled: false },
  ],
  [
    'without a store setting, the brand may forbid it',
    { store: {}, brand: { cancelEnabled: false } },
    { cancelEnabled: false },
  ],
  [
    'the store may demand the drop-off check',
    { store: { ignoreDropOffValidation: false }, brand: { ignoreDropOffValidation: true } },
    { ignoreDropOffValidation: false },
  ],
  [
    'null and "" count as not set',
    {
      store: { cancelEnabled: null, ignoreDropOffValidation: null, checkinDistance: '' },
      brand: { cancelEnabled: true, ignoreDropOffValidation: '', allowAddProducts: null },
    } as unknown as QuestMeta,
    {
      cancelEnabled: true,
      ignoreDropOffValidation: true,
      checkinDistance: 1,
      allowAddProducts: true,
    },
  ],
  [
    'the brand decides where the store has null',
    { store: { cancelEnabled: null }, brand: { cancelEnabled: false } },
    { cancelEnabled: false },
  ],
  [
    'whatsappUpdates prefers the brand to the store',
    {
      task: { whatsappUpdates: false },
      brand: { whatsappUpdates: true },
      store: { whatsappUpdates: false },
    },
    { whatsappUpdates: true },
  ],
  [
    'auditRules ignores the task level',
    { task: { auditRules: { fillRate: 90 } } },
    { auditRules: false },
  ],
])('%s', (_, meta, expected) => {
  // `toMatchObject` compares only the flags named in the row; the others may have any value.
  expect(centralizeFeatureFlags({ meta }).brand).toMatchObject(expected);
});

test('resolving twice changes nothing', () => {
  const meta = {
    task: { vtex: true },
    store: { npsURL: 'https://nps.example', cancelEnabled: false },
    brand: { maxSoftReject: 2, geofenceSettings: { isEnabled: true, radius: 200 } },
  };
  const once = centralizeFeatureFlags({ meta });
  // Adding a flag to the resolver or dropping one changes this count, so the two must be edited
  // together.
  expect(Object.keys(once.brand)).toHaveLength(28);
  // The second pass finds the merged flags at the brand level. `cancelEnabled` stays false because
  // the store is carried over as it was, and `vtex` is true at both task and brand.
  expect(centralizeFeatureFlags({ meta: once })).toEqual(once);
});
