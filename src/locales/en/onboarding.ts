import { signup } from './signup';

export const onboarding = {
  // Welcome video
  signupWelcomeTitle: (name: string) => `Hello, ${name || 'Quorviro'}`,
  iWantToJoin: 'I want to join',

  // Registration
  register: 'Register',
  onboardingRegisterTitle: '1. Register',
  chooseYourUserType: 'Choose your profile',

  // Identity
  vehiclePlate: 'License plate',
  vehiclePlateType: 'Type of plate',
  hasVaccinationCard: 'Do you have a vaccination card?',
  signupCEPNumber: 'Postal code',
  evenPlate: 'Even',
  oddPlate: 'Odd',
  whitePlate: 'White',
  signupErrorPlateNumber: 'The plate number is not valid',
  signupErrorPlateNumberExists: 'This plate is already registered',
  signupErrorDocumentNumberExists: 'This document number is already registered',

  // Photos of the documents
  vehiclePicture: 'Upload a photo of your vehicle',
  driverLicensePicture: "Upload a photo of your driver's license",
  propertieCardPicture: 'Upload a photo of your vehicle registration',
  ensurancePicture: 'Upload a photo of your insurance',
  circulationPermitPicture: 'Upload a photo of your circulation permit',
  vaccinationCardPicture: 'Upload a photo of your vaccination card',
  emptyDocumentError: 'You must add this photo',
  imageNoUploadedError: "We couldn't upload this photo. Try again",
  rtvPicture: 'Upload a photo of your vehicle inspection (RTV)',
  marchamoPicture: 'Upload a photo of your marchamo',
  emptyDocumentEndDate: 'Enter an expiry date that is still ahead',
  documentEndDate: 'Expiry date of your document',
  licenseEndDate: 'Expiry date of your license',
  selfieHelper: 'Your face and the details on your document must be easy to see',

  // Documents completed
  documentsCompleted: 'REGISTRATION COMPLETED',
  youAreWelcome: 'Welcome!',
  keepGoingWithYourProcess: 'Go on with your process in the app to start doing tasks.',
  letsChooseFavoriteStore: "Now let's choose your favorite store",
  theNextStepsChooseStore: 'The next step is choosing the store where you want to do tasks.',

  // Choice of store and profile
  storeSelection: 'Store selection',
  weAreLookingForIdealStoreForYou: 'We are looking for the ideal store for you...',
  theIdealStoreForYouIs: 'The ideal store for you is',
  iWantThisStore: 'I want this store',
  chooseOtherStore: 'Choose another store',
  onboardingChooseProfileTitle: '2. Choose your profile',
  onboardingTrainingTitle: '3. Training',
  troublesToLoadPage: 'We had trouble loading this page',
  storesEmptyStateTitle: 'The stores near you have no places left for now',
  storesEmptyStateDescription: 'Come back soon to see if a place has opened up.',
  theIdealUserTypeForYou: 'The ideal profile for you is',
  chosseTheStoreToWork: 'Choose the store where you want to do tasks',

  // Worker types
  userTypeDeliveryTitle: 'Delivery',
  userTypeDeliveryCaption: 'You collect orders at the store and deliver them to customers.',
  userTypeShopperTitle: 'Shopper',
  userTypeShopperCaption: 'You pick the products of each order in the store and deliver them.',
  userTypePickerTitle: 'Picker',
  userTypePickerCaption: 'You pick the products of each order without leaving the store.',
  userTypePromotorTitle: 'Promoter',
  userTypePromotorCaption: "You arrange a brand's products and make sure none are missing.",
  userTypeSellerTitle: 'Seller',
  userTypeSellerCaption: "You present a brand's products and sell them.",

  // Details of the worker type
  startTraining: 'Start training',
  completeTrainingsAndWin: (bonus: string, tasks: number) =>
    `Complete ${tasks} trainings and win ${bonus}`,
  learnToBeQuorviro: '📘 Learn to be a Quorviro',
  completeTrainingsAndWork: 'Complete the list of courses and start doing tasks in store.',

  // Courses
  coursesLists: 'List of courses',
  completeCoursesAndEarn: (bonus: string, tasks: number) =>
    `Complete the courses and earn ${bonus} after completing ${tasks} tasks in-store.`,
  completeCoursesAndWork: 'Complete the courses to start doing tasks.',
  tenMinutes: '10 mins',
  trainingCompleted: 'TRAINING COMPLETED',
  forYourTrainingYouWin: (bonus: string) => `You'll earn ${bonus} for the training`,
  youAreReadyToStart: 'You are ready to start!',
  readInstructionsCarefully: 'Read the instructions of each task carefully.',
  youWillBeAbleToWithDrawWhen: (tasks: number) =>
    `You can withdraw your money after completing at least ${tasks} tasks with us.`,
  dowloadAndPrintCredential: 'Download and print your credential',

  // Activation
  haveThisInCount: 'Important to remember:',
  rememberDowloadYourCredential: 'Remember to show your entry credential:',
  dowloadHere: 'Download it here',
  youHaveYourLeadOnWpp: signup.signupTrainingFinishedCopy4,
  youAreWelcomeName: (name: string) => `🎉 Welcome, ${name}`,
  whatIsNext: "What's next: ",
  reserveYourTurns: 'Book your shifts at the store you chose, as we showed you in the course.',
  showUpInStore: 'Be at the store at the time you booked.',
  doTheCheckin: 'Check in with the app to receive tasks.',

  // Training in a store
  noStoresInYourArea: 'There are no stores in your area for now.',
  forInStoreTrainingYouWillEarn: 'For the in-store training you will earn:',
  youChose: 'You chose',
  important: 'Important',
  alwaysWearBlack: 'Always wear black',
  bringYourEntryCredential: 'Bring your entry credential',
  whenYouAreReadyGoToTheStore: 'When you are ready, go to the store',
  iWillDoItLater: "I'll do it later",
  questions: 'Questions?',
  chatWithUs: 'Chat with us',
  startTrainingTitle: 'You are very close to earning your first',
  startTrainingCopy: 'Your mission is to do a test order, we will guide you step by step',
  downloadCredentialTitle: 'Download your entry credential',
  downloadCredentialText: 'You need it to enter the store. Open it and save it on your phone.',
  downloadCredentialButton: 'Download credential',
  alreadyDownloadCredential: "I've already downloaded it",
};
