import { distanceBetween } from '@/lib/distance';
import { isRecent } from '@/lib/isRecent';
import { storedValue } from '@/lib/storedValue';
import { type Fix } from '@/platform/location/location.types';
import { fastStore } from '@/platform/storage/fastStore';

const KEY = 'TRACKER_PACE';

const STATIONARY_TIMEOUT_MS = 60_000;
const RETRY_MS = 5000;
const MIN_MOVEMENT_M = 20;
/** Caps the allowance for inaccuracy, or cell-tower fixes would hide a ride of a kilometre. */
const MAX_JITTER_M = 100;

/** Stored, because the OS may start a new JS runtime for each background event. */
type Pace = {
  /** The mode that the position source is in. */
  isMoving: boolean;
  /** The source has been unavailable, and may not come back by itself. */
  isInterrupted?: boolean;
  movedAt: number;
  /** Where the last movement ended. */
  anchor?: Fix['coords'];
};

const read = () =>
  storedValue<Pace>(fastStore.getString(KEY)) ?? { isMoving: true, movedAt: Date.now() };

const save = (changes: Partial<Pace>) =>
  fastStore.set(KEY, JSON.stringify({ ...read(), ...changes }));

function isMovement({ coords }: Fix, anchor: Pace['anchor']): boolean {
  if (!anchor) return true;
  const jitter = Math.min(coords.accuracy ?? 0, MAX_JITTER_M);
  return distanceBetween(anchor, coords) * 1000 >= Math.max(MIN_MOVEMENT_M, jitter);
}

type PacedSource = {
  isAvailable: () => Promise<boolean>;
  changePace: (isMoving: boolean) => Promise<void>;
  /** Called when an interruption is over. */
  onReturn: () => Promise<void>;
};

/**
 * Drops the position source to low power after a minute without movement, and wakes it at the first
 * movement. Every fix checks the deadline, since Android pauses timers in the background; the timer
 * covers the case that no fix arrives.
 *
 * While the source is unavailable, Android would drop a changed request for good. So the source is
 * left alone until it is back, and then started anew.
 */
export function createPace(source: PacedSource) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let queue = Promise.resolve();

  /** In turn, so that a pending change cannot restart a source that was just stopped. */
  const enqueue = (step: () => Promise<void>) => (queue = queue.catch(() => {}).then(step));

  function updateIn(ms: number) {
    clearTimeout(timer);
    timer = setTimeout(update, ms);
  }

  /** A second late, because a timer may fire slightly early. */
  const updateAtDeadline = () => updateIn(STATIONARY_TIMEOUT_MS + 1000);

  function interrupt() {
    save({ isInterrupted: true });
    updateIn(RETRY_MS);
  }

  async function apply(isMoving: boolean) {
    if (!(await source.isAvailable())) return interrupt();
    await source.changePace(isMoving);
    save({ isMoving });
    await endInterruption();
  }

  async function endInterruption() {
    // A fix from before the interruption may arrive late, and the source may be lost again by now.
    if (!read().isInterrupted || !(await source.isAvailable())) return;
    save({ isInterrupted: false });
    updateAtDeadline();
    await source.onReturn();
  }

  /** A change that the OS refuses is tried again at the next fix. */
  const update = () =>
    enqueue(async () => {
      const { isMoving, isInterrupted, movedAt, anchor } = read();
      if (isInterrupted) markMovement(anchor);
      const shouldMove = isInterrupted || isRecent(movedAt, STATIONARY_TIMEOUT_MS);
      if (isInterrupted || shouldMove !== isMoving) await apply(shouldMove);
    }).catch(() => {});

  function markMovement(anchor: Pace['anchor']) {
    save({ anchor, movedAt: Date.now() });
    updateAtDeadline();
  }

  return {
    /** Resolves to false for a fix that is only the jitter of a phone at rest. */
    onFix: async (fix: Fix): Promise<boolean> => {
      // The source may have come back by itself.
      await enqueue(endInterruption).catch(() => {});
      if (isMovement(fix, read().anchor)) markMovement(fix.coords);
      await update();
      return read().isMoving || isRecent(read().movedAt, STATIONARY_TIMEOUT_MS);
    },
    /** For movement that shows without a fix, such as a geofence event. */
    onMovement: () => {
      markMovement(read().anchor);
      return update();
    },
    interrupt,
    set: (isMoving: boolean) => {
      save({ movedAt: isMoving ? Date.now() : 0 });
      return enqueue(() => apply(isMoving));
    },
    stop: (stopSource: () => Promise<void>) =>
      enqueue(async () => {
        clearTimeout(timer);
        fastStore.delete(KEY);
        await stopSource();
      }),
  };
}
