import { pageAt } from './page';

test.each([
  [0, 375, 0],
  [750, 375, 2],
  [822.4, 411.4, 2],
  [700, 375, undefined],
  [373.5, 375, undefined],
])('offset %d with page width %d is page %p', (offset, width, page) => {
  expect(pageAt(offset, width)).toBe(page);
});
