/*
 * Tells the app whether a referral campaign runs and how far the caller has come in it, and lets a
 * developer switch the campaign. The switch lives in `world.referralCampaign`, so one change
 * applies to all workers from their next request on.
 */
import type { FastifyInstance } from 'fastify';
import { caller } from '../http/caller';
import { badRequest, notFound } from '../http/refusal';
import { record } from '../http/values';
import { paths, under } from '../paths';
import { campaigns } from '../world/accounts/referrals';
import type { World } from '../world/world';

export const referralsHelp = `Referrals: POST /dev/referrals {campaign}   ${campaigns.join(', ')}
`;

const rewards = { referrerRewardAmount: 150, refereeRewardAmount: 100 };
const MIN_TASKS_TO_REFER = 5;

export function referralRoutes(app: FastifyInstance, world: World) {
  app.get<{ Querystring: { hasReferralCode?: string } }>(
    under('profile', paths.REFERRALS_INFO),
    (request) => {
      const { userId, referralCode, referredBy } = caller(world, request).profile;
      // The query value is a string, so only the exact text "true" counts.
      const asksAsReferrer = request.query.hasReferralCode === 'true';
      // A worker who asks as a referrer but has no code gets the same 404 as when no campaign
      // exists.
      if (world.referralCampaign === 'absent' || (asksAsReferrer && !referralCode)) {
        throw notFound('no_campaign');
      }
      // Unlike "absent", "off" is a successful answer, cut down to two fields.
      if (world.referralCampaign === 'off') {
        return { campaignActive: false, minTasksToRefer: MIN_TASKS_TO_REFER };
      }
      // Approved tasks of every type count here, shifts included.
      const approved = world.tasks
        .all()
        .filter(
          ({ status, reservation }) => status === 'APPROVED' && reservation?.userId === userId,
        );
      return {
        campaignActive: true,
        ...rewards,
        referrerName: world.workers.get(referredBy)?.profile.name ?? null,
        daysToComplete: 30,
        totalApprovedTasks: approved.length,
        minTasksToGetBonus: 10,
        minTasksToRefer: MIN_TASKS_TO_REFER,
      };
    },
  );

  app.post('/dev/referrals', (request) => {
    const campaign = campaigns.find((name) => name === record(request.body).campaign);
    if (!campaign) throw badRequest(`campaign is one of ${campaigns.join(', ')}`);
    world.referralCampaign = campaign;
    return { campaign };
  });
}
