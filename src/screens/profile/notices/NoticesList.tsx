/*
 * Shows the notices in a pull-to-refresh list and decides what a tap on one does. A referral
 * notice leads to the invitation screen, and a soft rejection to the form of its task if the task
 * is still in the state the notice describes. The items report back through two handlers with a
 * stable identity; one of them shows a banner for a few seconds when a task is no longer
 * available.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { FlatList, type ListRenderItem, StyleSheet, View } from 'react-native';
import { AnimatedView } from '@/components/AnimatedView';
import { Card } from '@/components/Card';
import { Text } from '@/components/Text';
import { useExclusive } from '@/lib/useExclusive';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type ReferralWorker } from '@/model/routeParams/profile';
import { RefreshControl } from '@/platform/display/refreshControl';
import { getQuestById } from '@/services/api/graphqlApi';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { formOf } from '@/services/quests/formOf';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { trackReferral } from '../referrals/trackReferral';
import { NoticeItem } from './NoticeItem';
import { isSoftRejection, kindOf, type Notice, opensOnTap, rejectionOf } from './noticeRules';

const BANNER_MS = 3000;

type Props = {
  notices: Notice[];
  isLoading: boolean;
  retrieveNotices: () => void;
  navigation: ScreenNavigation;
  userId: string;
  userData: ReferralWorker;
};

export function NoticesList({
  notices,
  isLoading,
  retrieveNotices,
  navigation,
  userId,
  userData,
}: Props) {
  const [isBannerShown, setBannerShown] = useState(false);
  const bannerTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this, a banner still showing at unmount would leave its timer running.
  useEffect(() => () => clearTimeout(bannerTimer.current), []);
  const { runExclusive } = useExclusive();

  // Checks the task as it is now, not as it was when the notice was sent. If there is no task or
  // it has moved on, the tap has no visible effect; the banner belongs to the "Resend" button.
  async function openRejectedTask(notice: Notice) {
    const { data: quest } = await getQuestById({ questId: rejectionOf(notice).questId });
    if (!quest || !opensOnTap(notice, quest, userId)) return;
    const { route, params } = formOf(quest);
    navigation.navigate(route, params);
  }

  const handlers = useStable({
    onPress(notice: Notice) {
      // No notice takes both paths: for a message that starts with "SR:", `kindOf` gives
      // SOFT_REJECT or INFO, whatever its type, so the next line returns.
      if (isSoftRejection(notice)) void runExclusive(() => openRejectedTask(notice));
      if (kindOf(notice) !== 'REFERRAL') return;
      navigation.navigate('InviteFriendsScreen', { userData });
      trackReferral('SELECT_REFERRAL_NOTIFICATION', userData, 'NOTIFICATIONS');
    },
    showNotAvailableTask() {
      setBannerShown(true);
      // Drops the earlier timer, so the full time counts from the last call: a second call after 2
      // s keeps the banner until 5 s, instead of letting the first timer hide it at 3 s.
      clearTimeout(bannerTimer.current);
      bannerTimer.current = setTimeout(() => setBannerShown(false), BANNER_MS);
    },
  });

  // A new function here would make the list render its visible rows again, so it changes only with
  // the user or the handlers.
  const renderItem = useCallback<ListRenderItem<Notice>>(
    ({ item }) => <NoticeItem notice={item} userId={userId} {...handlers} />,
    [userId, handlers],
  );

  return (
    <View style={styles.area}>
      <FlatList
        data={notices}
        renderItem={renderItem}
        // Notices have no id. New ones arrive at the top, so the position from the end is stable.
        keyExtractor={({ date }, index) => `${notices.length - index}-${date}`}
        initialNumToRender={8}
        maxToRenderPerBatch={4}
        windowSize={7}
        contentContainerStyle={styles.content}
        ListEmptyComponent={EmptyNotices}
        refreshControl={
          <RefreshControl
            refreshing={isLoading}
            onRefresh={retrieveNotices}
            colors={[color.brand.primary]}
            tintColor={color.brand.primary}
          />
        }
      />
      {isBannerShown ? (
        <AnimatedView motion="fadeInUp" duration={200} delay={100}>
          <View role="alert" style={styles.banner}>
            <Text size="regular" color="white" textAlign="center">
              {strings.sorry_this_task_is_no_longer_available}
            </Text>
          </View>
        </AnimatedView>
      ) : null}
    </View>
  );
}

/**
 * Also what the list shows before the first answer arrives, since the notices start out empty.
 */
const EmptyNotices = () => (
  <View style={styles.empty}>
    <Card>
      <Text size="medium" textAlign="center">
        {strings.emptyNotices}
      </Text>
    </Card>
  </View>
);

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  content: { flexGrow: 1, paddingHorizontal: dims.horizontalSpace, paddingVertical: 10 },
  empty: { flex: 1, justifyContent: 'center' },
  banner: { padding: 12, backgroundColor: color.negative.x700 },
});
