import { type Brand } from '../Quest';

/** Set by the screen, for the header's download button. */
type DigitalIdParams = { downloading?: boolean; downloadID?: () => void } | undefined;

/** What the referral screen reads of the session. */
export type ReferralWorker = {
  phone: string;
  userId: string;
  country?: string;
  email: string;
  userType: string;
  currencySymbol: string;
  referralCode?: string | null;
};

export type ProfileRouteParams = {
  /** Set by deep links. */
  ProfileScreen:
    | { goToReleasesNotes?: boolean; goToUpdateProfile?: boolean; goToReferrals?: boolean }
    | undefined;
  /** `callback` runs when the screen closes, saved or not. */
  UpdateProfileScreen: { callback?: () => void } | undefined;
  DigitalIDScreen: DigitalIdParams;
  DigitalIDModalScreen: DigitalIdParams;
  DataPrivacyScreen: undefined;
  InviteFriendsScreen: { userData: ReferralWorker };

  NoticesScreen: undefined;
  TargetsListScreen: { refresh?: () => void } | undefined;
  TrainingsListScreen: { brandId?: Brand['id']; product?: Brand['name'] };
  ModalSupportScreen: undefined;
};
