import { useEffect, useState } from 'react';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { RESEND_WAIT_MS } from './pinRules';

const TICK_MS = 1000;

/** The seconds until `allowedAt`, from the first tick on. Clears the order's wait at the end. */
export function useResendCountdown(questId: string, allowedAt: number | null | undefined): number {
  const [secondsLeft, setSecondsLeft] = useState(0);

  // No clean-up: the wait ends on time even if the screen closes meanwhile.
  useEffect(() => {
    if (!allowedAt) return;
    // Capped, because the clock may have been set back since the PIN was sent.
    const waitMs = Math.min(allowedAt - Date.now(), RESEND_WAIT_MS);
    let seconds = Math.round(waitMs / TICK_MS);
    const timer = setInterval(() => {
      // In the background the timer is paused, but the clock goes on.
      seconds = Math.min(seconds, Math.round((allowedAt - Date.now()) / TICK_MS) + 1);
      if (seconds <= 0) {
        clearInterval(timer);
        // A timer left by an earlier visit must not end a newer wait.
        const stored = readRecord(questId)?.lastPinResendTimestamp;
        if (stored === allowedAt) {
          store.dispatch(SubmissionActions.setTimestampLastPinResend(null, questId));
        }
      }
      seconds -= 1;
      setSecondsLeft(seconds);
    }, TICK_MS);
  }, [allowedAt, questId]);

  return allowedAt ? secondsLeft : 0;
}
