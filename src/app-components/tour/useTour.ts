import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { useIsMounted } from '@/lib/useIsMounted';
import { useStable } from '@/lib/useStable';
import { storage } from '@/services/storage/storage';
import { currentToast, Toast } from '../toast/Toast';
import { getVisibleSteps, type RunningTour, tourState } from './tour';

type Options = {
  /** Called when the worker ends the tour, or at once if it has no steps. */
  onStop?: () => void;
};

/**
 * Runs a tour over the `TourStep`s of the calling screen. It ends when the screen loses focus, and
 * does not start while another screen covers it. The returned functions are stable.
 *
 *     const tour = useTour();
 *     useEffect(() => void tour.startOnce(k.storageKeys.PIN_TOOLTIP, 500), [tour]);
 */
export function useTour({ onStop }: Options = {}) {
  const navigation = use(NavigationContext);
  const isMounted = useIsMounted();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const started = useRef<RunningTour>(undefined);
  const events = useStable({ onStop: () => onStop?.() });

  function stop() {
    clearTimeout(timer.current);
    if (tourState.get().running === started.current) tourState.set({ running: null });
  }

  function show() {
    if (navigation?.isFocused() === false) return;
    const steps = getVisibleSteps();
    if (steps.length === 0) return events.onStop();
    // Toasts are drawn above the tour, where one left by the last screen would hide the tooltip.
    if (currentToast.get()?.options.autoHide !== false) Toast.hide();
    const onFinish = () => {
      stop();
      events.onStop();
    };
    started.current = { steps, onFinish };
    tourState.set({ running: started.current });
  }

  /** Steps are collected after the delay, so they may be activated in the same event as the call. */
  function start(delayMs = 0) {
    clearTimeout(timer.current);
    if (isMounted.current) timer.current = setTimeout(show, delayMs);
  }

  /** Starts unless the storage key is set, and sets it. Resolves to whether this is the first time. */
  async function startOnce(storageKey: string, delayMs = 0) {
    if (await storage.get(storageKey)) return false;
    await storage.set(storageKey, 'true');
    start(delayMs);
    return true;
  }

  const tour = useStable({ start, startOnce, stop });
  useEffect(() => navigation?.addListener('blur', tour.stop), [navigation, tour]);
  useEffect(() => tour.stop, [tour]);
  return tour;
}
