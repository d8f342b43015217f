/*
 * Holds the actions behind the app-wide dialogs and decides when a loaded profile opens one.
 * `showDialogs` checks the profile and sets flags in the session store; the dialog components
 * render from those flags and call back into `functions`. The referral dialog opens only after a
 * request, so its conditions are checked again when the answer arrives. `hideInterrupting` takes
 * dialogs down when a page or an offer opens, without saving anything, so that a later profile
 * load can bring them back.
 */
import { Toast } from '@/app-components/toast/Toast';
import { strings } from '@/locales';
import { type UserProfile } from '@/model/User';
import { share } from '@/platform/device/share';
import { showAlert } from '@/platform/dialogs/alert';
import { analyticsTrack } from '@/services/analytics';
import { type ApiError, getResponse, patchRequest, putRequest } from '@/services/api/clients';
import { openOffer } from '@/services/checkin/openOffer';
import { k } from '@/services/config';
import { getCountryMetaData } from '@/services/format/countries';
import { getCurrentLocation } from '@/services/location/location';
import { openFromPage } from '@/services/navigation/navigation';
import { isWorkOpen } from '@/services/navigation/taskStack';
import { type Session, type SessionFunctions, workerProperties } from '@/services/session';
import { type SessionStore } from '../session/sessionStore';

type DialogFunctions = Pick<
  SessionFunctions,
  | 'showUpdatedPrivacyPolicy'
  | 'hideUpdatedPrivacyPolicy'
  | 'openWebView'
  | 'onShareCodePress'
  | 'onHowItWorksPress'
  | 'handleShowReferredDialog'
  | 'updateShowReferredDialog'
  | 'onReferredPlanPress'
>;

/**
 * The endpoint may leave out any of these or send null, so callers check each value before using
 * it.
 */
type ReferralsInfo = {
  referrerRewardAmount?: number | null;
  refereeRewardAmount?: number | null;
  referrerName?: string | null;
};

const LOBBY = { source: 'STORE_MAP_VIEW_LOBBY' };

/** Short, because the worker is waiting and consent is valid without a location. */
const LOCATION_TIMEOUT_S = 5;

const fetchReferrals = () =>
  getResponse<ReferralsInfo | null>(k.api.REFERRALS_INFO, { params: { hasReferralCode: false } });

/** 404 only means that the worker has no referrals. */
function alertUnlessNotFound({ statusCode }: ApiError) {
  if (statusCode !== 404) showAlert('', strings.networkError);
}

/** The profile's dialogs would cover an offer, and their links close the page in view. */
const isInterrupting = () => isWorkOpen() || openOffer.get().isOpen;

/** Actions of the app-wide dialogs, and the rules for when a profile triggers one. */
export function createDialogs(session: SessionStore, getFunctions: () => SessionFunctions) {
  const { get, set } = session;

  const worker = () => workerProperties(get());
  const trackReferral = (event: string) =>
    analyticsTrack(event, {
      source: 'REFERRAL_INAPP',
      ...worker(),
      referralCode: get().referralCode,
    });

  // A failed request gives null data and ends like a missing campaign: nothing is shown and no
  // alert appears.
  async function showReferralDialog() {
    // Captured before the request, so an answer that arrives after the login has ended is not
    // written to the store.
    const isLoggedIn = session.captureLogin();
    const { data } = await fetchReferrals();
    // Checked a second time because a page or an offer may have opened while the request was
    // running.
    if (!isLoggedIn() || isInterrupting()) return;
    const { referrerRewardAmount, refereeRewardAmount } = data ?? {};
    // No campaign is running.
    if (!referrerRewardAmount || !refereeRewardAmount) return;
    set({
      shownReferralDialog: true,
      referrerRewardAmount,
      refereeRewardAmount,
      referrerRewardAmountCurrency: getCountryMetaData().currency,
    });
    trackReferral('VIEW_REFERRAL_INAPP');
  }

  /** Closes the dialog even if saving fails: the next profile load shows it again. */
  async function hideReferralDialog() {
    set({ isModalLoading: true });
    // Here `shownReferralDialog: true` tells the server that the worker has seen the dialog. In
    // the session store the same name means that it is visible now, hence the false on the next
    // line.
    const { error } = await putRequest(k.api.UPDATE_USER_SETTINGS, { shownReferralDialog: true });
    set({ isModalLoading: false, shownReferralDialog: false });
    if (error) alertUnlessNotFound(error);
  }

  // Typed as a subset of `SessionFunctions`, and named so that one action can pass on another, as
  // `openWebView` does.
  const functions: DialogFunctions = {
    showUpdatedPrivacyPolicy: () => set({ showingUpdatedPrivacyPolicy: true }),

    hideUpdatedPrivacyPolicy: async () => {
      set({ isModalLoading: true });
      // The misspellings in these analytics event names are data: keep them.
      analyticsTrack('ACCEPT_PERSONAL_DATA_TRANFER', LOBBY);
      // A timeout or a refused position becomes null, and both coordinates are then sent as
      // explicit nulls. Without the catch, a rejection would skip the request and leave the dialog
      // loading.
      const position = await getCurrentLocation({ timeout: LOCATION_TIMEOUT_S }).catch(() => null);
      await patchRequest(k.api.UPDATE_PRIVACY_POLICY_STATUS, {
        latitude: position?.location.latitude ?? null,
        longitude: position?.location.longitude ?? null,
      });
      set({ showingUpdatedPrivacyPolicy: false, isModalLoading: false });
    },

    openWebView: (page) => {
      // The page argument selects only the analytics event; the address opened below is the same
      // for both.
      if (page === 'PDT') {
        analyticsTrack('PEROSNAL_DATA_TRANSFER_LOBBY', { source: 'STORE_MAP_VIEW _LOBBY' });
      } else {
        analyticsTrack('PRIVACY_AND_POLICY_LOBBY', LOBBY);
      }
      // Hide the dialog before the page opens, or it would cover the page. No consent is sent
      // here, so the page receives the function that shows the dialog again.
      set({ showingUpdatedPrivacyPolicy: false, isModalLoading: false });
      openFromPage('PrivacyPolicyScreen', {
        url: strings.appPrivacyUrl,
        showUpdatedPrivacyPolicy: functions.showUpdatedPrivacyPolicy,
      });
    },

    onShareCodePress: async () => {
      trackReferral('SELECT_SHARE_CODE');
      const { refereeRewardAmount, referrerRewardAmountCurrency, referralCode, currencySymbol } =
        get();
      // The message is for the friend, so it names the referee's reward. With rewards of 150 for
      // the referrer and 100 for the referee, it says 100.
      const message = strings.referralShareCodeMessage(
        refereeRewardAmount ?? 0,
        referrerRewardAmountCurrency ?? '',
        referralCode ?? '',
        currencySymbol,
      );
      // A rejected share counts as 'closed', so the dialog is still hidden and saved as seen. The
      // success toast is kept for 'copied'.
      const result = await share
        .send({ title: strings.referralShareTitle, message, url: k.stores.url })
        .catch(() => 'closed');
      await hideReferralDialog();
      if (result === 'copied') {
        Toast.show({ type: 'success', text2: strings.referralCodeSuccesfullyCopied });
      }
    },

    onHowItWorksPress: async () => {
      // The save finishes first, so the dialog is gone when the page opens.
      await hideReferralDialog();
      trackReferral('SELECT_HOW_IT_WORKS');
      openFromPage('ReferralsHowItWorks', {
        url: strings.referralHowItWorksURL,
        webViewStyles: { marginTop: -50 },
      });
    },

    updateShowReferredDialog: (willShowReferredDialog) => set({ willShowReferredDialog }),

    handleShowReferredDialog: async () => {
      // Only an explicit false blocks the dialog; an undefined value lets the request go ahead.
      if (get().willShowReferredDialog === false) return;
      const isLoggedIn = session.captureLogin();
      const { data } = await fetchReferrals();
      if (!isLoggedIn() || !data?.referrerName) return;
      set({ showReferredDialog: true, referrerName: data.referrerName });
      analyticsTrack('VIEW_REFEREE_INAPP', { source: 'REFEREE_INAPP', ...worker() });
    },

    onReferredPlanPress: () => {
      set({ showReferredDialog: false });
      // Built at press time, so the page gets the current state. State is spread last and wins
      // over a function of the same name.
      const userData: Session = { ...getFunctions(), ...get() };
      openFromPage('InviteFriendsScreen', { userData });
      analyticsTrack('SELECT_REFERRAL_PROGRAM', { source: 'REFEREE_INAPP', ...worker() });
    },
  };

  /** Called after every profile load. */
  function showDialogs(profile: UserProfile) {
    if (isInterrupting()) return;
    // A missing `hasAcceptedPrivacyPolicies` is not taken as a refusal; the value has to be
    // exactly false.
    if (profile.hasAcceptedPrivacyPolicies === false && profile.status === 'active') {
      functions.showUpdatedPrivacyPolicy();
    }
    // Empty settings count as not yet seen, but absent settings skip the dialog. Both dialogs can
    // be triggered by the same profile.
    if (profile.referralCode && profile.settings && !profile.settings.shownReferralDialog) {
      void showReferralDialog();
    }
  }

  /** Call when another page or an offer opens. The next profile load shows the dialogs again. */
  function hideInterrupting() {
    const { showingUpdatedPrivacyPolicy, shownReferralDialog } = get();
    // Does nothing unless a page or an offer is really open, so a stray call can't close a dialog
    // the worker is reading. The referred dialog is left alone.
    if ((showingUpdatedPrivacyPolicy || shownReferralDialog) && isInterrupting()) {
      set({ showingUpdatedPrivacyPolicy: false, shownReferralDialog: false });
    }
  }

  return { functions, showDialogs, hideInterrupting };
}
