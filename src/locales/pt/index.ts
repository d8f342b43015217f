import { account } from './account';
import { chat } from './chat';
import { codes } from './codes';
import { common } from './common';
import { delivery } from './delivery';
import { forms } from './forms';
import { links } from './links';
import { onboarding } from './onboarding';
import { orders } from './orders';
import { picking } from './picking';
import { profile } from './profile';
import { review } from './review';
import { signup } from './signup';
import { stores } from './stores';
import { wallet } from './wallet';

export const pt = {
  language: 'pt-BR',
  ...common,
  ...account,
  ...codes,
  ...forms,
  ...stores,
  ...wallet,
  ...orders,
  ...profile,
  ...picking,
  ...review,
  ...delivery,
  ...chat,
  ...signup,
  ...onboarding,
  ...links,
};
