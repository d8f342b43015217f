/**
 * Supplies the English texts for joining: documents and photos, city and referral code, vehicle,
 * an explanation of the work, the paid training and the closing welcome. The reward functions
 * write `$${amount}`, where the first dollar sign is plain text and the second opens the
 * placeholder. They take no currency or symbol, unlike the referral texts in profile. The
 * promotion is kept in pieces, from signupInfoPromotion to signupInfoPromotionPeriodicy, so a
 * change to one piece has to be read together with the others.
 */
export const signup = {
  // Layout of the first flow
  signupTitle: 'Sign up',
  signupExitTitle: 'Do you want to leave the sign-up?',
  signupExitMessage: 'We will log you out, and you can go on with your sign-up another time.',
  signupExitCancel: 'Cancel',
  signupExitConfirm: 'Leave',

  // Identity and pictures
  documentID: 'ID number',
  documentFrontPicture: 'Photo of the front of your ID',
  emptyDocumentFrontPicture: 'You must add the photo of the front of your ID',
  documentBackPicture: 'Photo of the back of your ID',
  emptyDocumentBackPicture: 'You must add the photo of the back of your ID',
  selfiePicture: 'Selfie holding your ID',
  emptySelfiePicture: 'You must add your selfie with your ID',
  rutInputSignup: 'RUT',
  addressInputSignup: 'Address',

  // Place, source and referral code
  signupPickState: 'Select your state',
  signupPickYourCity: 'Select your city',
  signupHowFoundOut: 'How did you hear about Quorvi?',
  signupFriendPhone: 'Did someone refer you, or do you have a code?',
  signupFriendCodePlaceholder: 'Enter the code',
  signupErrorState: 'You must select a state',
  signupErrorCity: 'You must select a city',
  signupErrorOption: 'Please select an option',
  referralErrorMinAmountTasks:
    "The person who shared this code hasn't completed enough tasks to refer others yet",
  referralMaxAmountReferrals: 'This code has reached its maximum number of referrals',
  referralNotFound: "We couldn't find this code. Check it and try again",
  userAlreadyRegistered:
    'Hi Quorviro! There is already an account registered on this device. If you need help, go to the help center on our website.',

  // Task types
  signupFinish: 'Finish',
  kindOfTasksToDo: 'What kind of tasks do you want to do?',

  // Welcome
  lastname: 'Last name',
  signupWelcomeMessage: 'Tell us a little about yourself to get started',
  signupTypeOfCar: 'What vehicle do you have?',
  typeOfVehicleCar: '🚘 Car (the best option)',
  typeOfVehicleMoto: '🛵 Motorcycle',
  typeOfVehicleVan: '🚛 Van',
  typeOfVehicleNone: "I don't have a vehicle",
  selectVehicleType: 'Select your type of vehicle',
  signupHeaderTitle: 'Join Quorvi',
  signupFriendPhoneCaption: "If you don't have a code, leave this field empty",

  // What the work is
  signupInfoTitle: 'What does a Quorviro do?',
  signupInfoText: 'Tasks at nearby stores, at the times they choose.',
  signupInfoSubtitle: 'There are two ways to earn money:',
  signupInfoOptionShopper: 'Shopper',
  signupInfoOptionDelivery: 'Delivery',
  signupInfoOptionShopperDescription:
    'You pick the products of the order in the store and take them to the customer.',
  signupInfoOptionDeliveryDescription:
    'You collect the prepared order at the store and take it to the customer.',
  signupInfoPromotion: 'As a quorviro you can earn 🚀 ',
  signupInfoPromotionSecond: 'doing tasks in stores',
  signupFrom: 'more than',
  signupInfoPromotionValue: '$8.000',
  signupInfoPromotionPeriodicy: 'a week',
  signupInfoScreenCTA: "Let's start!",

  // Steps and headers
  signupIdentityTitle: 'Identity',
  signupPicturesTitle: 'Photos',
  signupTrainingTitle: 'Training',
  signupIdentityHeaderTitle: 'Confirm your identity',
  signupPicturesHeaderTitle: 'Add your photos',
  signupTrainingHeaderTitle: 'Complete your training',

  // Documents
  signupSelectPlaceholder: 'Select an option',
  signupDocumentType: 'Type of document',
  signupDocumentNumber: 'Document number',
  signupDocumentNumberPlaceholder: 'Enter the number',
  signupRFCNumberPlaceholder: 'Enter RFC',
  signupAcademicLevel: 'Level of education',
  signupAcademicLevelError: 'Select your level of education',

  // Help
  signupFooterQuestion: 'Questions?',
  signupFooterQuestionAction: 'Chat with us',
  signupFooterQuestionMessage: 'Hi! I need help',

  // Training
  signupTrainingInfoTitle: (amount: number) =>
    `Win your first $${amount} by completing your training`,
  // The amount is for one course and not for the set: 50 gives "we'll pay you $50 for each one",
  // which makes $200 over the 4 courses. The number of courses is part of the sentence, so it
  // changes only by editing the text.
  signupTrainingStep1: (amount: number) =>
    `Complete 4 online courses, we'll pay you $${amount} for each one`,
  signupTrainingStep2: 'Choose the store where you want to practice',
  // Takes the reward for the in-store part alone, apart from the course payments in
  // signupTrainingStep1. With 100 it ends in "for that win $100".
  signupTrainingStep3: (amount: number) =>
    `You'll learn how to do tasks in store and for that win $${amount}`,
  // Reads as the reward for the whole set of courses, where signupTrainingStep1 states it per
  // course. With 4 courses at $50 each, the argument that agrees with that step is 200.
  signupTrainingScreenTitle: (amount: number) => `Win $${amount} completing your online courses`,
  signupTrainingScreenText:
    'You will only be able to withdraw your earnings once you finish two tasks. ',
  signupTrainingInStore: 'In-store training',
  onlineCurse: 'ONLINE COURSE',
  classroomCurse: 'IN-PERSON COURSE',
  onlineCursePending: 'PENDING',
  onlineCurseCompleted: 'COMPLETED',
  // The plus sign is fixed text that marks money already gained, so 50 gives "+$50". Pass an
  // amount of zero or more, as -50 would come out as "+$-50".
  onlineCurseRewardGained: (amount: number) => `+$${amount}`,
  // Counterpart of onlineCurseRewardGained for a reward still to be earned: the same 50 reads "Win
  // $50" here and "+$50" there.
  onlineCurseReward: (amount: number) => `Win $${amount}`,
  // Confirms in the past tense what signupTrainingStep3 promises, so both should receive the same
  // amount; otherwise a person promised $100 would read here that they earned something else.
  signupFinishedModalTitle: (amount: number) => `You earned $${amount} for the in-store training`,
  signupFinishedModalCopy:
    'You will be able to withdraw your money when you do your first real task in the store.',
  goToSelectStore: 'Choose store',

  // Training finished
  downloadItHere: 'Download it here',
  // The line break sets "Great" on a line of its own above the sentence with the name. The comma
  // and the exclamation mark around the name are fixed, so an empty name would give "You are a
  // Quorviro, !"; have the name loaded before calling this.
  signupTrainingFinishedTitle: (name: string) => `Great\nYou are a Quorviro, ${name}!`,
  signupTrainingFinishedCopy:
    'Start doing your first tasks so that you can withdraw the $500 you have already earned.',
  toStart: 'To get started',
  signupTrainingFinishedCopy1: 'Choose in the app the store where you want to do tasks.',
  signupTrainingFinishedCopy2: 'Always wear black and keep your ID at hand.',
  signupTrainingFinishedCopy3: 'Show your credential to enter the store:',
  signupTrainingFinishedCopy4:
    'In your whatsapp you have the number of your leader and the group of your store.',
  signupTrainingFinishedCopy5: 'Install Caminel, the app for delivering the orders:',
  downloadLink: 'Download the app',
  great: 'Great!',

  // Store of the training
  goToStore: 'Go to the store',
};
