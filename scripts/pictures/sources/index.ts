import { type Pictures } from '../shapes/svg';
import { backgrounds } from './backgrounds';
import { brand } from './brand';
import { chat } from './chat';
import { covers } from './covers';
import { icons } from './icons';
import { kit } from './kit';
import { notices } from './notices';
import { onboarding } from './onboarding';
import { referrals } from './referrals';
import { trainee } from './trainee';
import { training } from './training';
import { tutorial } from './tutorial';
import { withdraw } from './withdraw';
import { work } from './work';

export const pictures: Pictures = {
  ...backgrounds,
  ...brand,
  ...chat,
  ...covers,
  ...icons,
  ...kit,
  ...notices,
  ...onboarding,
  ...referrals,
  ...trainee,
  ...training,
  ...tutorial,
  ...withdraw,
  ...work,
};
