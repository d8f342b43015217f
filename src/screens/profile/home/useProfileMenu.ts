/*
 * Builds the profile's menu and decides what stands between the worker and the digital ID.
 * Entries, deep links and the modal's buttons share the same few actions, so a destination opens
 * the same way from each of them. The path to the digital ID runs through a check, the modal, the
 * form and the form's callback, with `wantsDigitalId` carrying the intent across those steps. The
 * link effect must stay ahead of the mount effect, because the mount check asks whether the page
 * still has the focus.
 */
import { useEffect, useRef, useState } from 'react';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { links } from '@/platform/lifecycle/links';
import { analyticsTrack } from '@/services/analytics';
import { k } from '@/services/config';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession, workerProperties } from '@/services/session';
import { type Glyph } from '@/theme/glyphs';
import { testids } from '@/theme/testids';
import { trackProfileEvent } from '../profileEvents';
import { type CredentialAction } from './CredentialModal';
import { needsDataUpdate } from './credentialRules';

const ids = testids.profileScreen;

export type ProfileMenuEntry = {
  iconName: Glyph;
  title: string;
  onPress: () => void;
  testID: string;
};

/** The profile's menu, its deep links, and the check that guards the digital ID. */
export function useProfileMenu({ navigation, route }: ScreenProps<'ProfileScreen'>) {
  const session = useSession();
  const [isCredentialModalVisible, setCredentialModalVisible] = useState(false);
  /** The worker was on the way to the digital ID when the modal stopped them. */
  const wantsDigitalId = useRef(false);

  // Both effects below depend on `actions`, and the mount effect has nothing else to depend on.
  // The object must therefore keep its identity between renders, or the visit would be tracked
  // again and the modal could reopen.
  const actions = useStable({
    onMount() {
      // Not awaited, so the check below judges the session as it stands at mount, not the
      // refreshed one.
      void session.updateUserData();
      trackProfileEvent('view_my_profile', session, { balance: session.balance });
      if (navigation.isFocused() && needsDataUpdate(session)) setCredentialModalVisible(true);
    },
    onUpdateProfile() {
      // The form can be closed without a CURP, so it is checked again here. The wish is cleared in
      // either case, or a later visit to the form from the menu would also lead on to the digital
      // ID.
      if (wantsDigitalId.current && session.curp) navigation.navigate('DigitalIDScreen');
      wantsDigitalId.current = false;
    },
    goToUpdateData() {
      const callback = (): void => actions.onUpdateProfile();
      navigation.navigate('UpdateProfileScreen', { callback });
      trackProfileEvent('profile_edit_enter', session);
    },
    goToReferrals() {
      navigation.navigate('InviteFriendsScreen', { userData: session });
      analyticsTrack('SELECT_REFERRAL_PROGRAM', {
        source: 'MY_PROFILE',
        ...workerProperties(session),
        referralCode: session.referralCode,
      });
    },
    openReleaseNotes() {
      const url = k.api.RELEASE_NOTES_URL;
      const openInBrowser = () => void links.open(url).catch(() => {});
      navigation.navigate('ReleaseNotes', { url, openInBrowser });
    },
  });

  const { goToReleasesNotes, goToUpdateProfile, goToReferrals } = route.params ?? {};
  useEffect(() => {
    // Resetting the params below runs this effect a second time, with all three `false`, and that
    // run ends here.
    if (!goToReleasesNotes && !goToUpdateProfile && !goToReferrals) return;
    // Without the reset, a second link with the same param would bring `true` after `true`, and
    // the effect would not run.
    navigation.setParams({
      goToReleasesNotes: false,
      goToUpdateProfile: false,
      goToReferrals: false,
    });
    // The link replaces whatever the worker was doing: the modal must not stay over the new page,
    // nor the old wish take effect after it.
    setCredentialModalVisible(false);
    wantsDigitalId.current = false;
    // One destination opens even if several params are set. With both `goToReleasesNotes` and
    // `goToReferrals`, the release notes win.
    if (goToReleasesNotes) actions.openReleaseNotes();
    else if (goToUpdateProfile) actions.goToUpdateData();
    else actions.goToReferrals();
  }, [goToReleasesNotes, goToUpdateProfile, goToReferrals, navigation, actions]);

  // After the links: a screen that they open takes the focus, so the modal does not open.
  useEffect(() => actions.onMount(), [actions]);

  function goToDigitalId() {
    if (!needsDataUpdate(session)) return navigation.navigate('DigitalIDScreen');
    // Noted before the modal opens, since its update button leads to the form whose callback reads
    // this.
    wantsDigitalId.current = true;
    setCredentialModalVisible(true);
  }

  function goToHelpCenter() {
    trackProfileEvent('profile_help_center', session);
    navigation.navigate('ModalSupportScreen');
  }

  // `UPDATE_DATA` leaves `wantsDigitalId` as it is: true if the menu entry raised the modal, false
  // if the mount did. Going back gives up the wish.
  function onCredentialAction({ type }: CredentialAction) {
    setCredentialModalVisible(false);
    if (type === 'UPDATE_DATA') actions.goToUpdateData();
    else wantsDigitalId.current = false;
  }

  // The list is rebuilt on each render, so `goToDigitalId` checks the session of the latest one.
  const entries: ProfileMenuEntry[] = [
    {
      iconName: 'account',
      title: strings.editMyInfo,
      onPress: actions.goToUpdateData,
      testID: ids.updateData,
    },
    {
      iconName: 'book',
      title: strings.seeMyCourses,
      onPress: () => navigation.navigate('TargetsListScreen'),
      testID: ids.trainings,
    },
    {
      iconName: 'badge-account-horizontal',
      title: strings.seeMyDigitalID,
      onPress: goToDigitalId,
      testID: ids.digitalId,
    },
    {
      iconName: 'account-supervisor-circle',
      title: strings.referralProfileTitle,
      onPress: actions.goToReferrals,
      testID: ids.referrals,
    },
    {
      iconName: 'help-circle',
      title: strings.help_center,
      onPress: goToHelpCenter,
      testID: ids.helpCenter,
    },
    {
      iconName: 'alert-decagram',
      title: strings.about_this_app_version,
      onPress: actions.openReleaseNotes,
      testID: ids.releaseNotes,
    },
    {
      iconName: 'shield-check',
      title: strings.data_privacy,
      onPress: () => navigation.navigate('DataPrivacyScreen'),
      testID: ids.privacy,
    },
  ];

  return { entries, isCredentialModalVisible, onCredentialAction };
}
