/*
 * Loads the worker's notices and hands them to the list. A fetch runs each time the screen gains
 * focus, on pull-to-refresh, and on reconnection if one was due offline. Readable notices replace
 * the list; a failure keeps the old ones and becomes the session's error.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Container } from '@/components/container/Container';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { getResponse } from '@/services/api/clients';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession, userDataOf } from '@/services/session';
import { color } from '@/theme/color';
import { errorTrack, k } from '@/utils';
import { type Notice, readableNotices } from './noticeRules';
import { NoticesList } from './NoticesList';

export function NoticesScreen({ navigation }: ScreenProps<'NoticesScreen'>) {
  const session = useSession();
  const list = useNotices();
  return (
    <Container navigation={navigation} style={styles.screen}>
      <NoticesList
        {...list}
        navigation={navigation}
        userId={session.userId}
        userData={userDataOf(session)}
      />
    </Container>
  );
}

function useNotices() {
  const { hasInternet, updateError } = useSession();
  const [notices, setNotices] = useState<Notice[]>([]);
  const [isLoading, setLoading] = useState(false);
  const requests = useLatestRequest();
  /** Once a fetch was due while offline, every reconnection fetches, until one fails. */
  const fetchesOnReconnect = useRef(false);

  async function fetchNotices() {
    // Only an explicit `false` holds the fetch back; while the connection state is unknown, the
    // request is tried.
    if (hasInternet === false) {
      fetchesOnReconnect.current = true;
      return;
    }
    const isLatest = requests.begin();
    setLoading(true);
    const { data, error, traceId } = await getResponse<unknown>(k.api.MESSAGES);
    // Checked before the spinner is switched off, so that an outdated answer can't hide the
    // spinner of the newer request.
    if (!isLatest()) return;
    setLoading(false);
    if (!error) return setNotices(readableNotices(data));
    fetchesOnReconnect.current = false;
    errorTrack(new Error('get-notices'), { error, traceId });
    updateError({ ...error, traceId });
  }

  // `useFocusEffect` runs again whenever its callback changes, so a function made anew on each
  // render would refetch after every state update.
  const { retrieveNotices } = useStable({ retrieveNotices: () => void fetchNotices() });
  useFocusEffect(retrieveNotices);
  useEffect(() => {
    if (hasInternet && fetchesOnReconnect.current) retrieveNotices();
  }, [hasInternet, retrieveNotices]);

  return { notices, isLoading, retrieveNotices };
}

const styles = StyleSheet.create({
  screen: { backgroundColor: color.neutral.x200 },
});
