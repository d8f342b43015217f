/** `failed` offers a retry; `peeking` is playing with the controls briefly shown. */
export type PlayerStatus = 'loading' | 'failed' | 'paused' | 'playing' | 'peeking';

export type PlayerEvent =
  'loaded' | 'failed' | 'retry' | 'play' | 'pause' | 'tapped' | 'settled' | 'ended';

const transitions: Record<PlayerEvent, Partial<Record<PlayerStatus, PlayerStatus>>> = {
  loaded: { loading: 'paused', failed: 'paused' },
  failed: { loading: 'failed', paused: 'failed', playing: 'failed', peeking: 'failed' },
  retry: { failed: 'loading' },
  play: { paused: 'playing' },
  pause: { playing: 'paused', peeking: 'paused' },
  tapped: { playing: 'peeking' },
  settled: { peeking: 'playing' },
  ended: { playing: 'paused', peeking: 'paused' },
};

export const nextStatus = (status: PlayerStatus, event: PlayerEvent): PlayerStatus =>
  transitions[event][status] ?? status;

/** The played fraction of the playable duration; 0 while that is unknown. */
export const progressOf = (position: number, playable: number) =>
  playable > 0 ? Math.min(position / playable, 1) : 0;
