import { type AsyncStore } from './asyncStore.types';

/** The page as it opens: what the one before held in memory is gone. */
function openPage(): AsyncStore {
  jest.resetModules();
  return jest.requireActual<{ asyncStore: AsyncStore }>('@/platform/storage/asyncStore').asyncStore;
}

test('what a page writes while it closes is there when it opens again', async () => {
  const before = openPage();
  await before.setItem('answers', 'two crates');

  // The browser takes it, and never gets to it.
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
