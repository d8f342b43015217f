import { type AsyncStore } from './asyncStore.types';

/** Simulates a page load by reloading the module. */
function openPage(): AsyncStore {
  jest.resetModules();
  return jest.requireActual<{ asyncStore: AsyncStore }>('@/platform/storage/asyncStore').asyncStore;
}

test('a write made while the page closes survives a reload', async () => {
  const before = openPage();
  await before.setItem('answers', 'two crates');

  // IndexedDB accepts the write but never completes it.
  jest.doMock('./database.web', () => ({ openTable: () => () => new Promise(() => {}) }));
  const closing = openPage();
  Object.assign(globalThis, { document: { hidden: true } });
  void closing.setItem('answers', 'three crates');
  await new Promise((resolve) => setImmediate(resolve));
  Object.assign(globalThis, { document: undefined });
  jest.dontMock('./database.web');

  const after = openPage();
  expect(await after.getItem('answers')).toBe('three crates');
  await after.setItem('answers', 'four crates');
  expect(await openPage().getItem('answers')).toBe('four crates');
});
