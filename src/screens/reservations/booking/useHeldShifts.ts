import { useLatestRequest } from '@/lib/useLatestRequest';
import { useLiveState } from '@/lib/useLiveState';
import { type Quest } from '@/model/Quest';
import { useSession } from '@/services/session';
import { splitShifts } from '../shiftRules';
import { loadShifts } from '../shiftsApi';

type State = {
  shifts: readonly Quest[];
  /** The worker may hold a shift that is missing here: not loaded yet, or a response was lost. */
  isUncertain: boolean;
};

/** The worker's upcoming shifts at all stores. */
export function useHeldShifts(openedAt: Date) {
  const { userId } = useSession();
  const { state, get, set } = useLiveState<State>({ shifts: [], isUncertain: true });
  const loads = useLatestRequest();

  return {
    shifts: state.shifts,
    get,
    async load() {
      const all = await loadShifts(userId, loads.begin());
      if (all) set({ shifts: splitShifts(all, openedAt.getTime()).upcoming, isUncertain: false });
    },
    add(shift: Quest) {
      loads.cancel();
      set({ shifts: [...get().shifts, shift] });
    },
    markUncertain: () => set({ isUncertain: true }),
  };
}

export type HeldShifts = ReturnType<typeof useHeldShifts>;
