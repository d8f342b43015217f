import { Asset } from 'expo-asset';
import { type Sounds } from './sound.types';

function start(sound: number, loop: boolean): () => void {
  const player = new Audio(Asset.fromModule(sound).uri);
  player.loop = loop;
  // Rejects before the first user gesture, and when paused before playback has started.
  player.play().catch(() => {});
  return () => player.pause();
}

/* eslint-disable @typescript-eslint/no-require-imports -- Metro needs literal requires */
export const sounds: Sounds = {
  beep: () => void start(require('../../../resources/sounds/beep.wav') as number, false),
  ring: () => start(require('../../../resources/sounds/invitation.wav') as number, true),
};
