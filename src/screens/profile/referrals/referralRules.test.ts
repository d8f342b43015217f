/*
 * Checks which blocks a worker gets, by applying small changes to one complete answer and calling
 * blocksOf with and without a code of the worker's own.
 */
import { blocksOf, type ReferralInfo } from './referralRules';

const info: ReferralInfo = {
  campaignActive: true,
  referrerRewardAmount: 150,
  refereeRewardAmount: 0,
  daysToComplete: 30,
  totalApprovedTasks: 0,
  minTasksToGetBonus: 10,
  minTasksToRefer: 5,
};
/**
 * The reward of 0 comes from refereeRewardAmount and shows that zero counts as a present amount,
 * not as a missing one.
 */
const goal = { kind: 'referred', reward: 0, days: 30, approved: 0, needed: 10 };

test.each<[string, ReferralInfo, ownsCode: boolean, object]>([
  ['a code', {}, true, { body: { kind: 'referrer', reward: 150, friendReward: 0 } }],
  ['a code but no reward', { refereeRewardAmount: null }, true, {}],
  ['a code but no campaign', { campaignActive: undefined }, true, { body: { kind: 'noCampaign' } }],
  ['no code', {}, false, { body: goal, minTasksToRefer: 5 }],
  ['no code and no deadline', { daysToComplete: null }, false, { minTasksToRefer: 5 }],
  [
    'no code and no campaign',
    { campaignActive: false },
    false,
    { body: { kind: 'comingSoon' }, minTasksToRefer: 5 },
  ],
])('a worker with %s', (_, changes, ownsCode, blocks) => {
  // toEqual ignores properties that are undefined, so an expected empty object also matches a
  // result whose body and minTasksToRefer are both undefined.
  expect(blocksOf({ ...info, ...changes }, ownsCode)).toEqual(blocks);
});
