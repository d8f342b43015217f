import { Vibration } from 'react-native';
import { isRecent } from '@/lib/isRecent';
import { startRing } from '@/services/device/sound';
import { type OrdersHandlerContext, trackOrdersEvent } from './context';

/** Two invitations in quick succession ring once. */
const THROTTLE_MS = 3000;

/** Rings and vibrates for a new order. Plays one sound at a time. */
export function createRinger(context: OrdersHandlerContext) {
  let stop = () => {};
  let startedAt = 0;

  return {
    notifyPopup: (stopAfterMs: number) => {
      if (isRecent(startedAt, THROTTLE_MS)) return;
      startedAt = Date.now();
      trackOrdersEvent(context, 'invitation_sound_alert');
      Vibration.vibrate();
      stop();
      const stopSound = startRing();
      const cancel = context.schedule(stopAfterMs, stopSound);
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

export type Ringer = ReturnType<typeof createRinger>;
