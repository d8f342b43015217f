import { useEffect, useReducer } from 'react';
import { nextStatus, type PlayerEvent, type PlayerStatus } from './playerState';

const PEEK_MS = 2000;
const AUTO_PLAY_MS = 500;
/** On a bad network neither the video nor an error may ever arrive. */
const PATIENCE_MS = 20_000;

type State = { situation: PlayerStatus; wasStarted: boolean };

function reduce(state: State, event: PlayerEvent): State {
  const situation = nextStatus(state.situation, event);
  return { situation, wasStarted: state.wasStarted || situation === 'playing' };
}

/** The player's status, with its timers: load timeout, autoplay and hiding the controls. */
export function usePlayer(autoPlay: boolean) {
  const [{ situation, wasStarted }, happen] = useReducer(reduce, {
    situation: 'loading',
    wasStarted: false,
  });
  const startsItself = autoPlay && !wasStarted;

  useEffect(() => {
    const later = (event: PlayerEvent, wait: number) => {
      const timer = setTimeout(() => happen(event), wait);
      return () => clearTimeout(timer);
    };
    if (situation === 'loading') return later('failed', PATIENCE_MS);
    if (situation === 'peeking') return later('settled', PEEK_MS);
    if (situation === 'paused' && startsItself) return later('play', AUTO_PLAY_MS);
    return undefined;
  }, [situation, startsItself]);

  return { situation, wasStarted, happen };
}
