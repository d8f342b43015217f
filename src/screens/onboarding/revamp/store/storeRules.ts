/*
 * Holds the decisions of the store step as functions without state or requests. They turn a store
 * suggestion into a job presentation, the settings to save and the profile body to send, and a
 * brand's configuration into reminders and a completion rule. The hooks and screens call them with
 * session data and act on the results.
 */
import { strings } from '@/locales';
import {
  type BrandOnboarding,
  type StoreSuggestion,
  type UserDataUpdate,
} from '@/model/Onboarding';
import { type UserSettings } from '@/model/User';
import { settings } from '@/platform/settings';
import { type DeviceLocation } from '@/services/location/location';
import { type SessionState } from '@/services/session';
import { image } from '@/theme/images';
import { type CourseCardRecord, isMandatory } from '../../shared/courses';
import { type Profile, profileFields } from '../identity/identityRules';

/**
 * `id` is matched against the brand's vertical, `name` is the middle part of the text and image
 * keys, and `videoBr` starts the Brazilian video key. A new entry needs matching texts, a cover
 * and videos.
 */
const userTypesOptions = [
  { id: 'DELIVERY', name: 'Delivery', videoBr: 'DELIVERY' },
  { id: 'SHOPPER', name: 'Shopper', videoBr: 'SHOPPER' },
  { id: 'PICKER', name: 'Picker', videoBr: 'PICKER' },
  { id: 'PROMOTOR', name: 'Promotor', videoBr: 'PROMOTOR_SELLER' },
  { id: 'SELLER', name: 'Seller', videoBr: 'PROMOTOR_SELLER' },
] as const;

/** The job that a store offers; undefined if the app does not know its brand's vertical. */
export function jobOf(suggestion: StoreSuggestion | undefined) {
  const option = userTypesOptions.find(({ id }) => id === suggestion?.store.brand.vertical);
  if (!option) return undefined;
  const { id, name, videoBr } = option;
  // SELLER gives "PROMOTOR_SELLER_VIDEO_ID_BR" in pt-BR and "SELLER_VIDEO_ID" in other languages.
  // `as const` keeps the literal types, so a key missing from the settings is a type error.
  const video =
    strings.language === 'pt-BR'
      ? (`${videoBr}_VIDEO_ID_BR` as const)
      : (`${id}_VIDEO_ID` as const);
  return {
    title: strings[`userType${name}Title`],
    caption: strings[`userType${name}Caption`],
    cover: image.img.Onboarding[`userType${name}Cover`],
    videoId: settings.videos[video],
  };
}

export const joinSettings = ({ store }: StoreSuggestion): UserSettings => ({
  storeId: store.id,
  brandId: store.brand.id,
  acquisitionBonus: store.brand.configuration.acquisition_bonus !== 0,
});

/**
 * Later entries win over earlier ones, so `toActive` and `shopperDetails` override anything of
 * that name from `profileFields`. Without a position no `location` key is added, and one already
 * in the profile is kept. The job comes from the store's vertical, not from the profile.
 */
export const joinBody = (
  { store }: StoreSuggestion,
  profile: Profile & Pick<SessionState, 'gender' | 'username' | 'curp'>,
  location: DeviceLocation | undefined,
): UserDataUpdate => ({
  gender: profile.gender,
  username: profile.username,
  curp: profile.curp,
  ...profileFields(profile),
  toActive: false,
  shopperDetails: { ...profile.shopperDetails, ...(location && { location }) },
  userType: store.brand.vertical,
});

export type Reminder = {
  text: string;
  /** A label after the text. Without it, the text itself is the link. */
  textLink?: string;
  link?: { kind: 'credential' } | { kind: 'url'; url: string };
};

/** What the worker should know before going to the store. */
export function remindersOf({ print_credential, audiovisual }: BrandOnboarding): Reminder[] {
  const credential: Reminder = {
    text: strings.rememberDowloadYourCredential,
    textLink: strings.dowloadHere,
    link: { kind: 'credential' },
  };
  // An entry needs both text and URL to become a link; otherwise its text is kept as a plain line,
  // even if empty.
  const extras = (audiovisual?.extra ?? []).map(({ description: text, url }): Reminder =>
    text && url ? { text, link: { kind: 'url', url } } : { text },
  );
  return [
    ...(print_credential ? [credential] : []),
    { text: strings.youHaveYourLeadOnWpp },
    ...extras,
  ];
}

/**
 * `every` is true for an empty list, so a brand without mandatory courses is complete at once
 * unless it wants the credential. With all courses done and `print_credential` set, the result is
 * false until the credential has been opened.
 */
export const isTrainingComplete = (
  courses: readonly CourseCardRecord[],
  { print_credential }: BrandOnboarding,
  hasOpenedCredential: boolean,
): boolean =>
  courses.filter(isMandatory).every(({ completed }) => completed) &&
  (!print_credential || hasOpenedCredential);
