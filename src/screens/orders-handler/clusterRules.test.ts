/*
 * Checks both sides of the limit: five stores are all named, and from the sixth on a count
 * follows.
 */
import { storeLines } from './clusterRules';

test.each([
  [5, ['1', '2', '3', '4', '5']],
  [6, ['1', '2', '3', '4', '5', 'and 1']],
  [9, ['1', '2', '3', '4', '5', 'and 4']],
])('%i stores', (count, lines) => {
  const stores = Array.from({ length: count }, (_, index) => ({ name: String(index + 1) }));
  expect(storeLines(stores, (more) => `and ${more}`)).toEqual(lines);
});
