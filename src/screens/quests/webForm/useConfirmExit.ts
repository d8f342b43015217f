import { useRef } from 'react';
import { pause } from '@/lib/pause';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { useSession } from '@/services/session';

/** The page may still be sending the last answer. */
const SUBMIT_GRACE_MS = 1000;

/** Asks for confirmation before leaving the form, and refreshes the user data on exit. */
export function useConfirmExit(onLeave: () => void): () => void {
  const { updateUserData } = useSession();
  const isAsking = useRef(false);

  const { exitScreen } = useStable({
    async exitScreen() {
      if (isAsking.current) return;
      isAsking.current = true;
      await pause(SUBMIT_GRACE_MS);
      const leave = async () => {
        await updateUserData();
        await pause(SUBMIT_GRACE_MS);
        onLeave();
      };
      const stay = () => {
        isAsking.current = false;
      };
      showAlert(
        strings.exitTaskTitle,
        strings.exitTaskMessage,
        [
          { text: strings.yes, style: 'destructive', onPress: () => void leave() },
          { text: strings.no, onPress: stay },
        ],
        { cancelable: false },
      );
    },
  });
  return exitScreen;
}
