import { appState } from '../lifecycle/appState';
import { sounds } from './sound';

type Status = { error: string | null };

/** Plays from its position to the end, and holds on to the phone's audio until it is released. */
class MockPlayer {
  static held = new Set<MockPlayer>();
  static heard = 0;
  currentTime = 0;
  loop = false;
  tell: (status: Status) => void = () => {};
  constructor() {
    MockPlayer.held.add(this);
  }
  addListener(_name: string, listener: (status: Status) => void) {
    this.tell = listener;
  }
  play() {
    if (!this.currentTime) MockPlayer.heard += 1;
    this.currentTime = 0.1;
  }
  async seekTo(time: number) {
    this.currentTime = time;
  }
  pause() {}
  remove() {}
  release() {
    MockPlayer.held.delete(this);
  }
}

jest.mock('expo-audio', () => ({
  setAudioModeAsync: async () => {},
  createAudioPlayer: () => new MockPlayer(),
}));

async function beep(times: number) {
  for (let count = 0; count < times; count += 1) {
    sounds.beep();
    await Promise.resolve();
  }
}

test('every scan of a long run beeps, with one player', async () => {
  await beep(50);
  expect(MockPlayer.heard).toBe(50);
  expect(MockPlayer.held.size).toBe(1);

  MockPlayer.held.forEach((player) => player.tell({ error: 'The audio device was busy' }));
  await beep(1);
  expect(MockPlayer.heard).toBe(51);
  expect(MockPlayer.held.size).toBe(1);
});

test('the ring frees its player when it stops', () => {
  const before = MockPlayer.held.size;
  const stop = sounds.ring();
  expect(MockPlayer.held.size).toBe(before + 1);
  stop();
  expect(MockPlayer.held.size).toBe(before);
});

test.each([
  ['active', true],
  ['background', false],
] as const)('with the app %s, the ring goes on until it is stopped: %s', (state, loops) => {
  jest.spyOn(appState, 'current').mockReturnValue(state);
  const before = new Set(MockPlayer.held);
  const stop = sounds.ring();
  const [player] = [...MockPlayer.held].filter((each) => !before.has(each));
  expect(player?.loop).toBe(loops);
  stop();
});
