import { draggedHeight, settle, sheetHeights } from './sheetRules';

test.each([
  ['medium', 900, { target: 400, max: 900 }],
  ['medium', 200, { target: 400, max: 400 }],
  ['auto', 300, { target: 300, max: 400 }],
  ['auto', 600, { target: 600, max: 600 }],
  ['auto', 2000, { target: 970, max: 970 }],
  ['small', 200, { target: 250, max: 250 }],
] as const)('a %s sheet with content %i high opens at %j', (size, content, heights) => {
  expect(sheetHeights(size, content, 1000)).toEqual(heights);
});

test.each([
  ['down', { height: 400, resting: 400, target: 400, max: 700 }, 60, 340],
  ['up to the content', { height: 400, resting: 400, target: 400, max: 700 }, -60, 460],
  ['up from a lower rest', { height: 250, resting: 200, target: 400, max: 700 }, -10, 410],
  ['up with no more to show', { height: 390, resting: 400, target: 400, max: 400 }, -60, 390],
  ['up at the top', { height: 700, resting: 690, target: 400, max: 700 }, -60, 700],
])('dragged %s', (_case, drag, moved, height) => {
  expect(draggedHeight(drag, moved)).toBe(height);
});

test.each([
  [199.9, 'close'],
  [200.5, 'stay'],
  [201, 'return'],
  [399.9, 'return'],
  [400, 'stay'],
  [520, 'stay'],
])('released at %d of 400 it will %s', (height, outcome) => {
  expect(settle(height, 400)).toBe(outcome);
});
