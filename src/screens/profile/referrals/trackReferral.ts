/*
 * Sends one referral event with the worker's properties; referralCode is spread last and therefore
 * overrides a property of that name.
 */
import { type ReferralWorker } from '@/model/routeParams/profile';
import { workerProperties } from '@/services/session';
import { analyticsTrack } from '@/utils';

export const trackReferral = (event: string, worker: ReferralWorker, source = 'REFERRAL_PROGRAM') =>
  analyticsTrack(event, { source, ...workerProperties(worker), referralCode: worker.referralCode });
