import { type Brand } from '../Quest';
import { type UserProfile } from '../User';

/** Set by the screen, for the header's download button. */
type DigitalIdParams = { downloading?: boolean; downloadID?: () => void } | undefined;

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
  InviteFriendsScreen: { userData?: Pick<UserProfile, 'phone'> } | undefined;

  NoticesScreen: undefined;
  TargetsListScreen: { refresh?: () => void } | undefined;
  TrainingsListScreen: { brandId?: Brand['id']; product?: Brand['name'] };
  ModalSupportScreen: undefined;
};
