import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { type Sounds } from './sound.types';

// The scanner's beep must be audible in silent mode too.
void setAudioModeAsync({
  playsInSilentMode: true,
  interruptionMode: 'duckOthers',
  allowsRecording: false,
  shouldPlayInBackground: false,
  shouldRouteThroughEarpiece: false,
});

export const sounds: Sounds = {
  beep() {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- Metro needs literal requires
    const player = createAudioPlayer(require('../../../resources/sounds/beep.wav') as number);
    player.volume = 1;
    player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
      if (didJustFinish) player.remove();
    });
    player.play();
  },
  ring() {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- Metro needs literal requires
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
