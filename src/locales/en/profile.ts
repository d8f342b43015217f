/*
 * Holds the English texts for the profile area, from the menu, performance metrics and digital ID
 * to trainings, referrals, account deletion and notifications. Plain entries are shown as they
 * stand, while function entries put the caller's values into a sentence without formatting or
 * checking them. The texts that carry store links are built apart, by invitations, which receives
 * the pages returned by appPages and is spread into profile. That happens once, when the module
 * loads, so the links for 'MX' stay fixed for as long as the module is in memory.
 */
import { type AppPages, appPages } from '../appPages';

/** Shared through messaging apps, which render text between asterisks in bold. */
const invitations = ({ googlePlay, appStore }: AppPages) => ({
  // Each array entry becomes a paragraph, since the join puts an empty line between them. With
  // (50, 'MXN', 'AB12', '$') the second paragraph promises "$50 MXN extra" and ends in "*AB12*".
  // Currency, code and symbol are all strings, so swapping two of them still compiles and only
  // shows in the sent message. Keep the asterisks in pairs, and keep the links outside them as
  // they are now, so that no formatting mark touches a URL.
  referralShareCodeMessage: (amount: number, currency: string, code: string, symbol: string) =>
    [
      "Let's earn money together! 🤑",
      `Start doing tasks soon and earn ${symbol}${amount} ${currency} extra when you sign up with my code: *${code}*`,
      'What should you do?',
      `1. *Download the Quorvi app from Google Play:* ${googlePlay}`,
      `If you prefer the App Store, get it here: ${appStore}`,
      '2. *Open the app and create an account.*',
      '3. While you create your account you will be asked if someone referred you: *enter my code.*',
      '4. Finish creating your account. At the end you will get *all the information* on how to earn your bonus.',
      "If you need help, write to me. *Let's do this together!* ✌️",
    ].join('\n\n'),
  shareAppLinks: `Hi! Join Quorvi and earn extra money doing tasks in stores. Download the app and find out more.\n\nApp Store: ${appStore}\nPlay Store: ${googlePlay}.`,
});

/**
 * The inferred type gives string for a plain text and a signature for a function, so a changed
 * parameter list shows up as a type error at its callers. The spread of invitations adds
 * referralShareCodeMessage and shareAppLinks; a key of the same name written above the spread
 * would be silently replaced by it. Some texts are halves of a sentence and end in a space, such
 * as complete_mandatory_courses before unlock_tasks: "Complete your mandatory trainings, and
 * unlock more tasks." Trimming that space would glue the two halves together.
 */
export const profile = {
  // Menu
  seeMyCourses: 'My courses',
  seeMyDigitalID: 'My digital ID',
  logout: 'Log out',
  help_center: 'Help center',
  checking_updates: 'Checking for updates...',
  downloading_update: 'Downloading update...',
  something_failed_with_update: 'Oops, something failed with the update',
  you_are_checking_out_when_you_have_orders_in_progress:
    "You can't make check-out when you have orders in progress!",
  about_this_app_version: "What's new in this version",
  data_privacy: 'Data privacy',
  yourInfo: 'Your information',

  // Metrics: the key of a title or a description begins with the name of the metric
  meaningOfYourMetrics: 'What your metrics mean',
  quest_complete_before_delivery_window_end_time_rate_title: 'Delivery on time',
  quest_complete_before_delivery_window_end_time_rate_description:
    'Tasks you completed before the delivery window ended.',
  quest_complete_before_pickup_window_end_time_rate_title: 'On time',
  quest_complete_before_pickup_window_end_time_rate_description:
    'Picking tasks you completed before the end of their delivery window.',
  quest_reserve_start_rate_title: 'Reservation assistance',
  quest_reserve_start_rate_description: 'Reservations you showed up for.',
  quest_start_abort_rate_title: 'Abandoned reservations',
  quest_start_abort_rate_description: 'Reservations you started and abandoned.',
  quest_start_before_delivery_window_end_time_rate_title: 'Deliveries started on time',
  quest_start_before_delivery_window_end_time_rate_description:
    'Deliveries you started before the delivery window ended.',
  quest_start_before_pickup_window_end_time_rate_title: 'Picking started on time',
  quest_start_before_pickup_window_end_time_rate_description:
    'Tasks you started before the pickup window ended.',
  quest_start_soft_reject_rate_title: 'Semi-rejected tasks',
  quest_start_soft_reject_rate_description:
    'Orders that were sent back to you for correction during review.',
  quest_start_submit_rate_title: 'Revisions vs started tasks',
  quest_start_submit_rate_description:
    'Tasks you submitted for review compared with the tasks you started.',
  quest_submit_before_delivery_window_end_time_rate_title: 'Timely reviews',
  quest_submit_before_delivery_window_end_time_rate_description:
    'Tasks you submitted for review before the delivery window ended.',
  quest_submit_before_pickup_window_end_time_rate_title: 'Picking timely reviews',
  quest_submit_before_pickup_window_end_time_rate_description:
    'Tasks you submitted for review before the pickup window ended.',
  quest_submit_complete_rate_title: 'Reviews vs tasks completed',
  quest_submit_complete_rate_description:
    'Completed tasks compared with the tasks you submitted for review.',

  // Digital ID
  credentialValidUntil: 'Credential\nvalid until',
  digitalID: 'DIGITAL ID',
  forStoreAccess: 'FOR STORE ACCESS',
  digitalIdDisclaimer:
    'This credential is personal and non-transferable, and accredits the person named on it as an independent contractor. It does not accredit its bearer as an employee of Quorvi or of the company for which the service is done. Quorvi is not responsible for the misuse of this credential.',
  permissionsTitle: 'To save your credential, allow the app to access your photos.',
  curp: 'CURP',

  // Profile update
  enterGender: 'Gender',
  emptyGender: 'Select your gender',
  male: 'Male',
  female: 'Female',
  invalidCurp: 'Enter a valid CURP',
  updateData: 'Update information',
  updateDataSuccess: 'Your information was updated',
  updateDataFail: "We couldn't update your information. Try again",
  surname: 'First surname',
  motherMaidenName: 'Second surname',

  // Trainings
  you_can_complete_tasks: 'You can do tasks now! ',
  complete_mandatory_courses: 'Complete your mandatory trainings, ',
  complete_optional_courses: 'Complete your optional courses too.',
  unlock_tasks: 'and unlock more tasks.',
  no_courses_available: 'There are no courses available for now',
  no_courses_assigned: 'You have no courses assigned',
  optional: 'Optional',
  complete_courses: "Complete each brand's courses to do its tasks",
  categories: 'Categories',
  search_by_brand: 'Search by brand',

  // Referrals
  referralButton: 'Invite your friends',
  referralShareTitle: 'Share your code',
  // The symbol comes last in the parameters but first in the text: (50, 'MXN', '$') gives "earn
  // from $50 MXN for each friend you invite". The amount is printed as JavaScript writes the
  // number, so 1500 appears without a thousands separator.
  referralScreenTitle: (amount: number, currency: string, symbol: string) =>
    `Share your code and earn from ${symbol}${amount} ${currency} for each friend you invite`,
  referralScreenText: 'Your friend will earn extra too when they sign up with your code.',
  referralHowItWorksButton: 'How does it work?',
  // Speaks to the invited person, where referralScreenTitle speaks to the one who invites. The
  // task count comes before the money, and both are numbers, so the compiler accepts them swapped:
  // (5, 100, 'MXN', '$') gives "Complete 5 tasks and you will earn $100 MXN", but (100, 5, 'MXN',
  // '$') would ask for 100 tasks and promise $5.
  referredScreenTitle: (tasks: number, amount: number, currency: string, symbol: string) =>
    `Complete ${tasks} tasks and you will earn ${symbol}${amount} ${currency} extra thanks to your friend.`,
  referredScreenHowItWorks: 'How does it work?',
  referredScreenTimeToCompleteGoal: 'Time to reach your goal',
  // Expects a whole number of days, because nothing is rounded here: 2.5 would be shown as "2.5
  // days". A caller that derives the value from two timestamps has to round it first.
  referredScreenDays: (days: number) => `${days} days`,
  referredScreenYourProgress: 'Your progress',
  // The finished count goes first, so (3, 10) reads "You have completed 3 / 10 tasks". The slash
  // is only text and nothing is divided, so a goal of 0 causes no error. Nothing is capped either:
  // (12, 10) is shown as "12 / 10".
  referredScreenTasksProgress: (approved: number, needed: number) =>
    `You have completed ${approved} / ${needed} tasks`,
  referredWantToRefeerTitle: 'Do you want a code of your own?',
  // The threshold is passed in, so it can change without touching the text. The wording says "at
  // least", so a person who has done exactly that many tasks should already qualify: with 20, the
  // twentieth task is enough.
  referredWantToRefeerText: (tasks: number) =>
    `Dare to complete at least ${tasks} tasks and get it.`,
  referralShareCodeButton: 'Share my code',
  referralProgramCommingSoon: 'Soon you will be able to earn by inviting your friends!',
  inviteToDownload: 'Share the app',
  inviteYourFriends: 'Invite your friends\nto join Quorvi!',
  takeIntoConsideration: 'Keep in mind',
  noActiveCampaigns: 'For now there are no active campaigns with a bonus for inviting.',
  ...invitations(appPages('MX')),

  // Privacy and account deletion
  data_privacy_message: (helpCenter: string) =>
    `Please contact us via "${helpCenter}" to get your questions and queries sorted around Data Privacy, including account/data deletion`,
  deleteAccountButton: 'Delete my account',
  deleteAccountTitle: 'Do you want to delete your account?',
  deleteAccountMessage:
    'You will no longer be able to enter the app with it. If you have a balance, withdraw it before you delete the account.',
  deleteAccountError: 'There was an error deleting your account.\nPlease try again later.',
  deleteAccountConfirmTitle: 'Account deleted',
  deleteAccountConfirmMessage: 'We deleted your account and will now log you out.',

  // Notifications
  emptyNotices: 'Notifications with information for you will appear here',
  task_approved: 'Task approved',
  task_rejected: 'Task rejected',
  attempts: 'attempts',
  task_received: 'Task received',
  resend: 'Resend',
  sorry_this_task_is_no_longer_available: 'Sorry, this task is no longer available',
};
