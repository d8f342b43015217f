/*
 * Defines the roles offered at sign-up and which of them each country offers. Every role is built
 * once, with its picture and translated texts, and the same objects are shared by the lists, so a
 * change to one shows in all of them.
 */
import { strings } from '@/locales';
import { type Country } from '@/platform/settings.types';
import { image } from '@/theme/images';

/** The roles that a worker can sign up for. `MERCHADISING` is misspelt in the backend's data. */
export const USER_TYPES = {
  MERCHADISING: 'MERCHADISING',
  PICKER: 'PICKER',
  SHOPPER: 'SHOPPER',
  SELLER: 'SELLER',
  DELIVERY: 'DELIVERY',
  MYSTERYSHOPPER: 'MYSTERYSHOPPER',
} as const;
export type UserType = keyof typeof USER_TYPES;

/**
 * Spelt out because the casing cannot be derived from the role: MYSTERYSHOPPER belongs to
 * "userTypeMysteryShopper".
 */
type LabelKey = `userType${
  'Merchadising' | 'Picker' | 'Shopper' | 'Seller' | 'Delivery' | 'MysteryShopper'}`;

/** The labels are getters, so that they follow the current language. */
function userTypeOption<Picture>(userType: UserType, picture: Picture, key: LabelKey) {
  return {
    userType,
    userTypeId: 1,
    image: picture,
    // Read it at the time of display. Copying the option with a spread would fix the text in the
    // language of that moment.
    get userTypeLabel() {
      return strings[key];
    },
    // "userTypePicker" leads to "userTypePickerDescription", so each role needs both texts.
    get userDescription() {
      return strings[`${key}Description`];
    },
  };
}

const { Onboarding: picture } = image.img;
const merchandiser = userTypeOption('MERCHADISING', picture.merchadising, 'userTypeMerchadising');
const picker = userTypeOption('PICKER', picture.picker, 'userTypePicker');
const shopper = userTypeOption('SHOPPER', picture.shopper, 'userTypeShopper');
const seller = userTypeOption('SELLER', picture.seller, 'userTypeSeller');
const courier = userTypeOption('DELIVERY', picture.delivery, 'userTypeDelivery');
const auditor = userTypeOption('MYSTERYSHOPPER', picture.mysteryshopper, 'userTypeMysteryShopper');

export const USER_TYPES_LIST = [merchandiser, picker, shopper, seller, courier, auditor];
export const CHILE_USER_TYPES_LIST = [picker, shopper, courier];
export const BRAZIL_USER_TYPES_LIST = [picker, courier];

/**
 * The `Record` type makes a newly supported country a compile error until it has a list here.
 */
export const userTypesByCountry: Record<Country, typeof USER_TYPES_LIST> = {
  MX: USER_TYPES_LIST,
  CO: USER_TYPES_LIST,
  CR: USER_TYPES_LIST,
  PE: USER_TYPES_LIST,
  BR: BRAZIL_USER_TYPES_LIST,
  CL: CHILE_USER_TYPES_LIST,
};
