import { getDay, segmentHeights } from './fulfillment';

test.each([
  [3, 4, { green: 120, red: 40 }],
  [1, 3, { green: expect.closeTo(53.333), red: expect.closeTo(106.667) }],
  [0, 2, { green: 0, red: 160 }],
  [2, 5, { green: 64, red: 96 }],
  [0, 0, null],
  [0, undefined, null],
])('the bar for %s of %s fulfilled tasks', (completedTasks, totalTasks, heights) => {
  expect(segmentHeights({ completedTasks, totalTasks, unfulfilledTasks: 1 })).toEqual(heights);
});

test('a bar is labelled with the initial of its weekday, if that is known', () => {
  expect(['mon', 'thu', 'sun', 'xyz'].map(getDay)).toEqual(['l', 'j', 'd', '']);
});
