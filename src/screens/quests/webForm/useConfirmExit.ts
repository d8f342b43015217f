import { useRef } from 'react';
import { pause } from '@/lib/pause';
import { useIsMounted } from '@/lib/useIsMounted';
import { useStable } from '@/lib/useStable';
import { useSession } from '@/services/session';
import { confirmExit } from '../shared/confirmExit';

/** The page may still be sending the last answer. */
const SUBMIT_GRACE_MS = 1000;

/** Asks for confirmation before leaving the form, and refreshes the user data on exit. */
export function useConfirmExit(onLeave: () => void): () => void {
  const { updateUserData } = useSession();
  const isAsking = useRef(false);
  const isMounted = useIsMounted();

  const { exitScreen } = useStable({
    async exitScreen() {
      if (isAsking.current) return;
      isAsking.current = true;
      await pause(SUBMIT_GRACE_MS);
      if (!(await confirmExit())) {
        isAsking.current = false;
        return;
      }
      await updateUserData();
      await pause(SUBMIT_GRACE_MS);
      // A link may have closed the form meanwhile.
      if (isMounted.current) onLeave();
    },
  });
  return exitScreen;
}
