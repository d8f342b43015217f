export type VerificationParams = {
  userId: string;
  phoneNumber: string;
  countryCode: string;
  deviceToken: string;
};

export type WebPageParams = {
  url: string;
  title?: string;
  /** Called when the worker leaves the page. */
  onGoBack?: () => void;
  /** Set where leaving the page must bring back the privacy dialog that opened it. */
  showUpdatedPrivacyPolicy?: () => void;
  /** Called by the header's link button. */
  openInBrowser?: () => void;
  /** Passed by some openers; the screen ignores it. */
  webViewStyles?: { marginTop: number };
};

/** All of these render `WebScreen`, each under its own header. */
export type WebRouteName =
  | 'WebScreen'
  | 'ModalWebScreen'
  | 'PrivacyPolicyScreen'
  | 'EdumeTrainingScreen'
  | 'EdumeScreen'
  | 'ReleaseNotes'
  | 'ReferralsHowItWorks';

type Tab = 'Tasks' | 'Balance' | 'Notifications' | 'Profile' | 'Reservations';

export type AppRouteParams = Record<WebRouteName, WebPageParams> &
  Record<'AuthScreen' | 'AuthStack' | 'TabNavigator' | Tab, undefined> & {
    App: { resetNav?: boolean } | undefined;
    OnboardingScreen: undefined;
    PhoneVerificationScreen: VerificationParams;
    ModalQrScan: undefined;
    WelcomeScreen: { isInvoicingUserRegistered?: boolean } | undefined;
  };
