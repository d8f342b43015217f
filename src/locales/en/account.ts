/** Phone login, account gate and the dialogs after login. */
export const account = {
  // Phone login
  termsText: 'I accept the ',
  personalDataTransfer: 'the Personal Data Transfer',
  and: ' and ',
  comma: ', ',
  enterPhone: 'Enter your phone number',
  wrongPhoneMessage: 'Please enter a valid phone number',
  resendCode: 'Resend code',
  enterVerificationCode: 'Enter the code',
  verificationCodeTitle: 'We sent a code by SMS to',
  verificationCodeNoValid: 'The code must have 4 digits',
  verificationCodeWrong: 'The code is wrong, check it and try again',
  verificationCodeEmpty: 'Enter the code that we sent you',
  tutorialTitle1: 'Get on Quorvi!',
  tutorialMessage1: 'It’s free, safe and effective',
  tutorialTitle2: 'Earn money',
  tutorialMessage2: 'fulfilling tasks',
  tutorialTitle3: 'Get tasks',
  tutorialMessage3: 'due to an effective assignment',
  tutorialTitle4: 'Get your payment',
  tutorialMessage4: 'daily',
  enter_country_name: 'Enter the country name',

  // Welcome after registration
  startRegister: 'We start your registration too\nin Rendalo, to finish it,\ngo to ',
  registerUserFromYourPC: ' from your computer',
  thereWas: 'There was an ',
  contactUs: ' to sign up for \n Rendalo, contact us through\n Whatsapp ',
  sendUsMessage: ' or send us a direct message on\n',
  getStarted: 'Get started',
  welcomeTitle: 'Welcome Quorviro',
  welcomeMessage: 'Choose the place where you want to do tasks and start earning.',

  // Account gate and notices after login
  your_reservation_has_been_cancelled: 'Your reservation has been cancelled',
  doubleLogin: 'You logged in on another device, so we will log you out on this one.',
  accountBlockedTitle: 'Your account is blocked',
  accountBlockedMessage:
    "You violated the platform's terms and conditions.\nIf you think this is an error, contact us.",
  please_checkin_once_again: 'Please check in once again',
  mocked_gps_title: 'Access not allowed',
  mocked_gps_message:
    'You have one or more app that simulate the location of your mobile. Usage of the Quorvi app is not allowed under this conditions.',

  // Confirming a deep link that did not come from a notification
  link_asks: 'Do you want to do what this link asks for?',
  link_checkin_fallback: 'For 8 hours you will check in without a look at your location.',
  link_geolocation_fallback:
    'For 15 minutes you can update one delivery even when you are far from the destination.',
  link_supervise_store: (storeId: string | number) => `You will supervise store ${storeId}.`,
  link_modify_product: 'It will change the answer of a product in your order.',
  link_checkout: 'You will check out of your store.',

  // Personal data: validation errors
  signupErrorPhoneInvalid: 'Please, provide a valid phone number',
  signupErrorFriendCodeInvalid: 'Please, provide a valid code',
  emptyPhone: 'Please enter your phone number',
  wrongEmail: 'Incorrect format',
  emptyEmail: 'Please enter your email',
  wrongBirthday: 'You must be at least 18 to perform tasks',
  emptyInput: 'You must answer this question in order to continue',
  emptyName: 'Please fill your name',
  emptyLastName1: 'Please fill your first last name ',
  emptyLastName2: 'Please fill your second last name',
  emptyDocumentID: 'Please enter your ID number',
  rutInputSignupEmpty: 'You must enter your RUT',
  rutInputSignupCharactersError: 'Your RUT must match 1234567-1',
  rutInputSignupFormatError: 'The check digit of your RUT is not correct',
  addressInputSignupCharactersError: 'You cannot include special characters',
  addressInputSignupEmpty: 'You must enter your address',
  signupDocumentTypeError: 'Please select your document type',
  signupDocumentNumberError: 'Please, insert a valid number',
  signupCurpError: 'Please insert your valid CURP number',
  signupRFCNumberError: 'Please insert a valid RFC',
  signupErrorCep: 'Please enter the number in this format: xxxxx-xxx',
  cpfFormatError: 'Please enter the number in this format: xxx.xxx.xxx-xx',

  // Personal data: labels
  email: 'Email',
  birthday: 'Date of birth',
  names: 'Name(s)',
  signupRFCNumber: 'RFC',

  // App version
  updateTitle: 'Update your app',
  updateRecommended:
    'There is a new version of the app. Please upgrade to enjoy new features and improvements',
  updateRequired:
    'Your app is outdated. Upgrade now to the latest version to enjoy new features and improvements',
  upgrade: 'Update',
  notNow: 'Not now',
  upgradeForcedTitle: "You can't checkin at this moment",
  upgradeForcedMessage:
    'To perform tasks in the store that you registered, it is mandatory that you update the application.',
  upgradeRecommendedTitle: 'Update your app',
  upgradeRecommendedMessage:
    'To perform tasks in the store that you registered, it is recommended that you update the application to avoid possible malfunctions.',

  // Dialogs after login
  updated_privacy_policy_title: 'We updated our policies',
  updated_privacy_policy_message_pdt: 'See how we transfer your data in the',
  updated_privacy_policy_link_pdt: 'Personal Data Transfer',
  updated_privacy_policy_message_pp: 'and how we protect it in the',
  updated_privacy_policy_link_pp: 'Privacy Policy',
  updated_privacy_policy_cta: 'I accept',
  referralModalText: (amount: number | string, currencyCode: string, currencySymbol: string) =>
    `Share your code and earn from ${currencySymbol}${amount} ${currencyCode} for each friend you invite to do tasks`,
  referralModalTitle: 'Invite your friends and earn!',
  referralModalShareButton: 'Share code',
  referralModalHowItWorksButton: 'How does it work?',
  referredModalTitle: 'We are glad to have you here!',
  referredModalText: (referrer: string) =>
    `We know that you have come this far thanks to ${referrer} and together you can start earning extra money.`,
  referredModalLearnAndWin: 'Learn how it works and earn by inviting more friends',
  referredModalReferralPlan: 'See referral plan',
  referralCodeSuccesfullyCopied: 'Code copied',
};
