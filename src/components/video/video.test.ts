import { act, renderHook } from '@testing-library/react-native';
import { nextStatus, type PlayerEvent, progressOf, type PlayerStatus } from './playerState';
import { usePlayer } from './usePlayer';
import { playerUrl } from './youTubeUrls';

jest.useFakeTimers();

test.each<[string, PlayerEvent[], PlayerStatus]>([
  ['a video that cannot load offers another try', ['failed', 'retry'], 'loading'],
  ['it does so in the middle as well', ['loaded', 'play', 'failed'], 'failed'],
  ['what loads late after all can be played', ['failed', 'loaded', 'play'], 'playing'],
  ['a tap shows the controls for a moment', ['loaded', 'play', 'tapped', 'settled'], 'playing'],
  ['a tap on a paused video does nothing', ['loaded', 'tapped'], 'paused'],
  ['the end is a pause', ['loaded', 'play', 'tapped', 'ended'], 'paused'],
])('%s', (_name, events, status) =>
  expect(events.reduce<PlayerStatus>(nextStatus, 'loading')).toBe(status),
);

test('loading times out, autoplay starts and the controls hide on schedule', () => {
  const { result } = renderHook(() => usePlayer(true));
  const after = (time: number, event?: PlayerEvent) => {
    if (event) act(() => result.current.dispatch(event));
    act(() => jest.advanceTimersByTime(time));
    return result.current.status;
  };
  expect(after(20_000)).toBe('failed');
  expect([after(499, 'loaded'), after(1)]).toEqual(['paused', 'playing']);
  // A second tap does not restart the timer.
  expect([after(1500, 'tapped'), after(499, 'tapped')]).toEqual(['peeking', 'peeking']);
  expect(after(1)).toBe('playing');
  expect(after(10_000, 'ended')).toBe('paused');
});

test('progress is zero while the duration is unknown', () =>
  expect([progressOf(3, 0), progressOf(3, Number.NaN), progressOf(1, 4)]).toEqual([0, 0, 0.25]));

test('a video id cannot alter the URL', () =>
  expect(playerUrl('../x?autoplay=1', {})).toMatch(
    /\/embed\/\.\.%2Fx%3Fautoplay%3D1\?modestbranding=1&loop=1&autoplay=0&rel=0&showinfo=0&controls=0$/,
  ));
