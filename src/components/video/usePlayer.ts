import { useEffect, useReducer } from 'react';
import { nextStatus, type PlayerEvent, type PlayerStatus } from './playerState';

const PEEK_MS = 2000;
const AUTO_PLAY_MS = 500;
/** On a bad network neither the video nor an error may ever arrive. */
const LOAD_TIMEOUT_MS = 20_000;

type State = { status: PlayerStatus; wasStarted: boolean };

function reduce(state: State, event: PlayerEvent): State {
  const status = nextStatus(state.status, event);
  return { status, wasStarted: state.wasStarted || status === 'playing' };
}

/** The player's status, with its timers: load timeout, autoplay and hiding the controls. */
export function usePlayer(autoPlay: boolean) {
  const [{ status, wasStarted }, dispatch] = useReducer(reduce, {
    status: 'loading',
    wasStarted: false,
  });
  const shouldAutoPlay = autoPlay && !wasStarted;

  useEffect(() => {
    const dispatchAfter = (event: PlayerEvent, delayMs: number) => {
      const timer = setTimeout(() => dispatch(event), delayMs);
      return () => clearTimeout(timer);
    };
    if (status === 'loading') return dispatchAfter('failed', LOAD_TIMEOUT_MS);
    if (status === 'peeking') return dispatchAfter('settled', PEEK_MS);
    if (status === 'paused' && shouldAutoPlay) return dispatchAfter('play', AUTO_PLAY_MS);
    return undefined;
  }, [status, shouldAutoPlay]);

  return { status, wasStarted, dispatch };
}
