import { Asset } from 'expo-asset';
import { type Sounds } from './sound.types';

function start(sound: number, loop: boolean): () => void {
  const player = new Audio(Asset.fromModule(sound).uri);
  player.loop = loop;
  // A browser refuses before the first press, and gives up when it is stopped before it began.
  player.play().catch(() => {});
  return () => player.pause();
}

/* eslint-disable @typescript-eslint/no-require-imports -- the bundler finds sounds so */
export const sounds: Sounds = {
  beep: () => void start(require('../../../resources/sounds/beep.wav') as number, false),
  ring: () => start(require('../../../resources/sounds/invitation.wav') as number, true),
};
