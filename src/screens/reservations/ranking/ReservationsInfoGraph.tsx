/*
 * Shows one worker's fulfilment for the week, or a loading or failure view until there is
 * something to show. The hook useRankingSummary owns the requests and the retry, while Ranking
 * lays out what has arrived. The summary and the levels come separately, so the page can appear
 * while the list of levels is still empty.
 */
import { ScrollView } from 'react-native';
import { checkBlockStatus } from '@/app-components/rewards/design';
import { type RankLevel } from '@/app-components/rewards/fulfillment';
import { FulfillmentGraphics } from '@/app-components/rewards/FulfillmentGraphics';
import { FulfillmentHeader } from '@/app-components/rewards/FulfillmentHeader';
import { RewardLevels } from '@/app-components/rewards/RewardLevels';
import { WarningBar } from '@/app-components/rewards/WarningBar';
import { appFonts } from '@/app-components/tasks/fonts';
import { Loading } from '@/components/Loading';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { weekDayNumberToString } from '@/utils';
import { LoadFailed, Page } from '../views';
import { useRankingSummary, type UserRankingSummary } from './useRankingSummary';

const { boldFont, boldWeight } = appFonts;

/** How well the worker has fulfilled this week's reservations, and what each level allows. */
export function ReservationsInfoGraph({ route }: ScreenProps<'ReservationsInfoGraph'>) {
  const { phone } = useSession();
  // A phone passed in the route wins over that of the session, so the page can show the ranking of
  // another user.
  const { state, ranks, onRetry } = useRankingSummary(route.params?.userData?.phone ?? phone);
  return (
    <Page>
      {state.kind === 'loading' ? <Loading /> : null}
      {state.kind === 'failed' ? <LoadFailed onRetry={onRetry} /> : null}
      {state.kind === 'loaded' ? <Ranking ranking={state.ranking} ranks={ranks} /> : null}
    </Page>
  );
}

function Ranking({ ranking, ranks }: { ranking: UserRankingSummary; ranks: readonly RankLevel[] }) {
  const { rewardLevel, reactivationDay, reactivationTime } = ranking;
  // Blocking is derived from rewardLevel; the isBlocked field of the response plays no part in
  // this choice. A blocked worker gets the bar at the top, with the day and time of reactivation,
  // and no bar at all if either is missing. For example, day 1 and a time give a bar that names
  // Monday. Otherwise the bar comes below the graphics and carries no reactivation details.
  const isBlocked = checkBlockStatus(rewardLevel);
  return (
    <ScrollView tabIndex={0}>
      {isBlocked && reactivationDay && reactivationTime ? (
        <WarningBar
          rewardLevel={rewardLevel}
          reactivationDay={weekDayNumberToString(reactivationDay)}
          reactivationTime={reactivationTime}
          boldFont={boldFont}
          boldWeight={boldWeight}
        />
      ) : null}
      <FulfillmentHeader {...ranking} valueFont={boldFont} boldWeight={boldWeight} />
      <FulfillmentGraphics
        weekData={ranking.summary ?? []}
        leftIndicatorText={strings.fulfilled}
        rightIndicatorText={strings.not_fulfilled}
      />
      {isBlocked ? null : <WarningBar rewardLevel={rewardLevel} {...appFonts} />}
      <RewardLevels levelData={ranks} {...appFonts} />
    </ScrollView>
  );
}
