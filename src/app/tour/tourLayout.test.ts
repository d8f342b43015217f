import { holeAround, placeTooltip } from './tourLayout';

const screen = { width: 320, height: 568 };

test.each([
  ['a header button', { x: 290, y: 10, width: 24, height: 24 }, { top: 38 }],
  ['a button at the bottom', { x: 16, y: 500, width: 288, height: 48 }, { bottom: 72 }],
  ['a row that runs off the screen', { x: 110, y: 100, width: 900, height: 32 }, { top: 136 }],
  ['a list that fills the screen', { x: 0, y: 44, width: 320, height: 524 }, { bottom: 368 }],
])('the tooltip for %s stays on a narrow screen', (_, view, edge) => {
  const { frame, arrowLeft } = placeTooltip(holeAround(view, false, screen), 300, screen);
  expect(frame).toEqual({ ...edge, left: 10, width: 300 });
  expect(arrowLeft).toBeLessThan(300);
});
