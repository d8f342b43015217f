import { type Pictures } from '../shapes/svg';
import { backgrounds } from './backgrounds';
import { brand } from './brand';
import { chat } from './chat';
import { icons } from './icons';
import { kit } from './kit';
import { onboarding } from './onboarding';
import { referrals } from './referrals';
import { withdraw } from './withdraw';
import { work } from './work';

export const pictures: Pictures = {
  ...backgrounds,
  ...brand,
  ...chat,
  ...icons,
  ...kit,
  ...onboarding,
  ...referrals,
  ...withdraw,
  ...work,
};
