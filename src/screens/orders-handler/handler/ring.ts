import { Vibration } from 'react-native';
import { startRing } from '@/services/device/sound';
import { type Desk, trackOrders } from './desk';

/** Two offers in the same moment ring once. */
const PAUSE_MS = 3000;

/** Calls the worker in a loud store. Only one sound is played at a time. */
export function createRing(desk: Desk) {
  let stop = () => {};
  let startedAt = 0;

  return {
    notifyPopup: (stopAfterMs: number) => {
      if (Date.now() - startedAt < PAUSE_MS) return;
      startedAt = Date.now();
      trackOrders(desk, 'invitation_sound_alert');
      Vibration.vibrate();
      stop();
      const stopSound = startRing();
      const cancel = desk.later(stopAfterMs, stopSound);
      stop = () => {
        cancel();
        stopSound();
      };
    },
    stopSound: () => {
      startedAt = 0;
      stop();
    },
  };
}

export type Ring = ReturnType<typeof createRing>;
