import { useState } from 'react';
import { pause } from '@/lib/pause';
import { useExclusive } from '@/lib/useExclusive';
import { useLatest } from '@/lib/useLatest';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { trackProfileEvent } from '../profileEvents';

/** iOS can leave a modal stuck if its screen unmounts while it is closing. */
const OVERLAY_CLOSE_MS = 250;

/** Logs out, unless a task is in progress or the task list cannot be loaded to tell. */
export function useLogout(navigation: ScreenNavigation<'ProfileScreen'>, onRefused: () => void) {
  const session = useLatest(useSession());
  const { runExclusive } = useExclusive();
  const [isLeaving, setLeaving] = useState(false);

  async function logout() {
    setLeaving(true);
    const { data, error } = await getQuestsByUser({ userId: session.current.userId });
    const isRefused = error || data?.some(({ status }) => status === 'IN_PROGRESS');
    const { hasInternet, balance, clearData } = session.current;
    // A link or an offer may have opened a task in the meantime.
    const isInFront = navigation.isFocused();
    if (isRefused || !hasInternet || !isInFront) {
      setLeaving(false);
      if (isRefused && isInFront) onRefused();
      return;
    }
    trackProfileEvent('profile_logout', session.current, { balance });
    await clearData();
    setLeaving(false);
    await pause(OVERLAY_CLOSE_MS);
    navigation.navigate('AuthScreen');
  }

  return { isLeaving, onPressLogout: () => void runExclusive(logout) };
}
