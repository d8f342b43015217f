import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { type Sounds } from './sound.types';

// A scanner that cannot be heard helps nobody, so the beep sounds on a silenced phone too.
void setAudioModeAsync({
  playsInSilentMode: true,
  interruptionMode: 'duckOthers',
  allowsRecording: false,
  shouldPlayInBackground: false,
  shouldRouteThroughEarpiece: false,
});

export const sounds: Sounds = {
  beep() {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- the bundler finds sounds so
    const player = createAudioPlayer(require('../../../resources/sounds/beep.wav') as number);
    player.volume = 1;
    player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
      if (didJustFinish) player.remove();
    });
    player.play();
  },
  ring() {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- the bundler finds sounds so
    const player = createAudioPlayer(require('../../../resources/sounds/invitation.wav') as number);
    player.volume = 1;
    player.loop = true;
    player.play();
    return () => {
      player.pause();
      player.remove();
    };
  },
};
