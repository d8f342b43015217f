import { useRef } from 'react';
import { pause } from '@/lib/pause';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { useSession } from '@/services/session';

/** The page may still be sending what was filled in last. */
const PAUSE_MS = 1000;

/** Asks before the form is left, and brings the worker's record up to date when it is. */
export function useExit(onLeave: () => void): () => void {
  const { updateUserData } = useSession();
  const isAsking = useRef(false);

  const { exitScreen } = useStable({
    async exitScreen() {
      if (isAsking.current) return;
      isAsking.current = true;
      await pause(PAUSE_MS);
      const leave = async () => {
        await updateUserData();
        await pause(PAUSE_MS);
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
