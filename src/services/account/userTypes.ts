import { strings } from '@/locales';
import { image } from '@/theme/images';

/** What a worker signs up for. The first is spelled so in every profile. */
export const USER_TYPES = {
  MERCHADISING: 'MERCHADISING',
  PICKER: 'PICKER',
  SHOPPER: 'SHOPPER',
  SELLER: 'SELLER',
  DELIVERY: 'DELIVERY',
  MYSTERYSHOPPER: 'MYSTERYSHOPPER',
} as const;
export type UserType = keyof typeof USER_TYPES;

type LabelKey = `userType${
  'Merchadising' | 'Picker' | 'Shopper' | 'Seller' | 'Delivery' | 'MysteryShopper'}`;

/** The texts are read when a choice is drawn, in the language of that moment. */
function choice<Picture>(userType: UserType, picture: Picture, key: LabelKey) {
  return {
    userType,
    userTypeId: 1,
    image: picture,
    get userTypeLabel() {
      return strings[key];
    },
    get userDescription() {
      return strings[`${key}Description`];
    },
  };
}

const { Onboarding: picture } = image.img;
const merchandiser = choice('MERCHADISING', picture.merchadising, 'userTypeMerchadising');
const picker = choice('PICKER', picture.picker, 'userTypePicker');
const shopper = choice('SHOPPER', picture.shopper, 'userTypeShopper');
const seller = choice('SELLER', picture.seller, 'userTypeSeller');
const courier = choice('DELIVERY', picture.delivery, 'userTypeDelivery');
const auditor = choice('MYSTERYSHOPPER', picture.mysteryshopper, 'userTypeMysteryShopper');

export const USER_TYPES_LIST = [merchandiser, picker, shopper, seller, courier, auditor];
export const CHILE_USER_TYPES_LIST = [picker, shopper, courier];
export const BRAZIL_USER_TYPES_LIST = [picker, courier];
