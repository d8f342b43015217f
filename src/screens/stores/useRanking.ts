import { useEffect, useState } from 'react';
import { LEVEL_STATUS } from '@/app-components/rewards/design';
import { useStable } from '@/lib/useStable';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession, userDataOf } from '@/services/session';
import { errorTrack } from '@/utils';
import { getUserRanking, type UserRanking } from './shared/ranking';

/** Shows the ranking modal after a level change and updates the session's reservation limit. */
export function useRanking(navigation: ScreenNavigation) {
  const session = useSession();
  const { phone } = session;
  const [ranking, setRanking] = useState<UserRanking | null>(null);

  const actions = useStable({
    async rankingUserLevelRequest() {
      if (!phone) return;
      const { data, error, traceId } = await getUserRanking(phone);
      if (error) return errorTrack(new Error('user-ranking'), { error, phone, traceId });
      if (!data?.levelStatus) return;
      setRanking(data);
      await session.updateUserData(data.limitOfBookings ?? 0);
    },
    hideRanking: () => setRanking(null),
    openReservationInfo() {
      setRanking(null);
      if (ranking?.levelStatus === LEVEL_STATUS.AtRisk) return;
      navigation.navigate('ReservationsInfoGraph', { userData: userDataOf(session) });
    },
  });

  useEffect(() => void actions.rankingUserLevelRequest(), [phone, actions]);

  const { hideRanking, openReservationInfo } = actions;
  return { ranking: ranking?.showRankingModal ? ranking : null, hideRanking, openReservationInfo };
}
