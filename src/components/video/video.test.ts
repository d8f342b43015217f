import { playerPage } from './outsideVideo';
import { next, type PlayerEvent, progressOf, type Situation } from './playerState';

test.each<[string, PlayerEvent[], Situation]>([
  ['a video that cannot load offers another try', ['failed', 'retry'], 'loading'],
  ['it does so in the middle as well', ['loaded', 'play', 'failed'], 'failed'],
  ['what loads late after all can be played', ['failed', 'loaded', 'play'], 'playing'],
  ['a tap shows the controls for a moment', ['loaded', 'play', 'tapped', 'settled'], 'playing'],
  ['a tap on a paused video does nothing', ['loaded', 'tapped'], 'paused'],
  ['the end is a pause', ['loaded', 'play', 'tapped', 'ended'], 'paused'],
])('%s', (_name, events, situation) =>
  expect(events.reduce<Situation>(next, 'loading')).toBe(situation),
);

test('nothing is played while the length is unknown', () =>
  expect([progressOf(3, 0), progressOf(3, Number.NaN), progressOf(1, 4)]).toEqual([0, 0, 0.25]));

test("a video's id cannot lead to another page", () =>
  expect(playerPage('../x?autoplay=1', {})).toMatch(
    /\/embed\/\.\.%2Fx%3Fautoplay%3D1\?modestbranding=1&loop=1&autoplay=0&rel=0&showinfo=0&controls=0$/,
  ));
