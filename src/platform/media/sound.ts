import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { appState } from '../lifecycle/appState';
import { type Sounds } from './sound.types';

// The scanner's beep must be audible in silent mode too.
void setAudioModeAsync({
  playsInSilentMode: true,
  interruptionMode: 'duckOthers',
  allowsRecording: false,
  shouldPlayInBackground: false,
  shouldRouteThroughEarpiece: false,
});

/** On Android some 40 players exhaust the phone's audio, and `remove` alone does not free one. */
function free(player: AudioPlayer) {
  player.remove();
  player.release();
}

let beeper: AudioPlayer | undefined;

function createBeeper() {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- Metro needs literal requires
  const player = createAudioPlayer(require('../../../resources/sounds/beep.wav') as number);
  player.addListener('playbackStatusUpdate', ({ error }) => {
    // A failed player stays silent.
    if (!error || beeper !== player) return;
    beeper = undefined;
    free(player);
  });
  return player;
}

export const sounds: Sounds = {
  beep() {
    const player = (beeper ??= createBeeper());
    player.volume = 1;
    // Only a sound that has played needs rewinding, and iOS cannot seek in one that is loading.
    if (!player.currentTime) return player.play();
    player
      .seekTo(0)
      .then(() => player.play())
      .catch(() => {});
  },
  ring() {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- Metro needs literal requires
    const player = createAudioPlayer(require('../../../resources/sounds/invitation.wav') as number);
    player.volume = 1;
    // Android pauses the timer that stops the ringtone in the background.
    player.loop = appState.current() !== 'background';
    player.play();
    return () => {
      player.pause();
      free(player);
    };
  },
};
