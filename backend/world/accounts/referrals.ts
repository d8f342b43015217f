import { completedProfile, newWorker, type Worker } from '../workers';

/** An "absent" campaign makes the endpoint respond 404. */
export const campaigns = ['active', 'off', 'absent'] as const;
export type Campaign = (typeof campaigns)[number];

export const referrerPhone = '+5511900000051';
const refereePhone = '+5511900000052';

export function referralWorkers(): Worker[] {
  const active = { ...completedProfile, status: 'active', firstSurname: 'Lima' } as const;
  return [
    {
      ...newWorker('2351', referrerPhone, 'BR', {
        ...active,
        name: 'Joana',
        referralCode: 'JOANA123',
      }),
      note: 'has the referral code JOANA123',
    },
    {
      ...newWorker('2352', refereePhone, 'BR', { ...active, name: 'Paula', referredBy: '2351' }),
      note: 'referred by Joana; approved tasks count towards her bonus',
    },
  ];
}
