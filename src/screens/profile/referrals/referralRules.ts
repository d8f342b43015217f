export type ReferralInfo = {
  campaignActive?: boolean | null;
  /** What a code's owner earns per invited friend. */
  referrerRewardAmount?: number | null;
  /** What the invited friend earns. */
  refereeRewardAmount?: number | null;
  daysToComplete?: number | null;
  totalApprovedTasks?: number | null;
  minTasksToGetBonus?: number | null;
  minTasksToRefer?: number | null;
};

type Goal = { reward: number; days: number; approved: number; needed: number };

type Body =
  | { kind: 'referrer'; reward: number; friendReward: number }
  | ({ kind: 'referred' } & Goal)
  | { kind: 'comingSoon' }
  | { kind: 'noCampaign' };

export type ReferralBlocks = {
  body?: Body;
  /** The footer: how many tasks earn the worker a code of their own. */
  minTasksToRefer?: number;
};

/** Zero and the empty string count as present. */
export const isPresent = <Value>(value: Value | null | undefined): value is Value =>
  value !== null && value !== undefined;

export const blocksOf = (info: ReferralInfo, ownsCode: boolean): ReferralBlocks => ({
  body: bodyOf(info, ownsCode),
  minTasksToRefer: ownsCode ? undefined : (info.minTasksToRefer ?? undefined),
});

function bodyOf(info: ReferralInfo, ownsCode: boolean): Body | undefined {
  if (!info.campaignActive) return { kind: ownsCode ? 'noCampaign' : 'comingSoon' };
  const { referrerRewardAmount: forReferrer, refereeRewardAmount: forReferee } = info;
  if (!isPresent(forReferrer) || !isPresent(forReferee)) return undefined;
  if (ownsCode) return { kind: 'referrer', reward: forReferrer, friendReward: forReferee };
  const { daysToComplete: days, totalApprovedTasks: approved, minTasksToGetBonus: needed } = info;
  if (!isPresent(days) || !isPresent(approved) || !isPresent(needed)) return undefined;
  return { kind: 'referred', reward: forReferee, days, approved, needed };
}
