/*
 * Looks up the header options of a screen by its navigator and route name. The builders called in
 * the `headers` table run once, when the module loads, and leave a function in each entry.
 * `optionsOf` calls the matching function with the screen's context, so params and navigation are
 * read anew on each call, and layers the result over the stack's defaults and the options shared
 * by all stacks. The builders take text keys rather than texts, since a text looked up in the
 * table itself would be fixed at load.
 */
import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { createElement } from 'react';
import { type RouteName } from '@/model/routes';
import { type OptionsOf, type OptionsContext } from './options.types';
import * as page from './pageOptions';
import { StackHeader } from './StackHeader';
import * as task from './taskOptions';

/**
 * Ties each entry to its route's own params and rejects a route name that does not exist. The
 * navigator names that index `headers` are plain strings, so a misspelt one compiles and its
 * screens silently get the defaults.
 */
type Headers = { [Name in RouteName]?: OptionsOf<Name> };

/**
 * `NoInfer` makes the route names alone decide `Name`, so the options are checked against the
 * routes listed instead of widening the type to fit. The routes share one function, which works
 * because it gets the context on each call. A route listed again later in the same navigator's
 * object replaces the earlier entry.
 */
const forRoutes = <Name extends RouteName>(
  options: OptionsOf<NoInfer<Name>>,
  ...routes: Name[]
): Headers => Object.fromEntries(routes.map((route) => [route, options]));

/**
 * Header options by navigator and route. An option set here is the one that should show, but a
 * screen's `setOptions` always wins over it, so screens must leave such options out.
 */
const headers: Record<string, Headers | undefined> = {
  AuthStack: {
    ...forRoutes(
      page.transparent,
      'SignupWelcomeStepScreen',
      'SignupInfoStepScreen',
      'SignupDocumentsStepScreen',
      'SignupPicturesStepScreen',
      'SignupTrainingInfoStepScreen',
      'SignupTrainingStepScreen',
      'SignupTrainingFinished',
      'SignupStep1Screen',
      'SignupStep2Screen',
      'SignupStep3Screen',
      'SignupStep4Screen',
    ),
    ...forRoutes(
      page.onboardingHeader,
      'GreetingScreen',
      'SignupScreen',
      'KnowYourCostumerScreen',
      'StoreSelectionScreen',
      'UserTypeDetailsScreen',
      'FinishOnboardingScreen',
    ),
    ...forRoutes(page.withoutBack, 'OnboardingScreen', 'ModalQrScan', 'WelcomeScreen'),
    ...forRoutes(
      page.noHeader,
      // Renders its own dark back arrow.
      'PhoneVerificationScreen',
      'EdumeTrainingScreen',
      'ModalSelectStore',
    ),
    ...forRoutes(page.digitalIdHeader, 'DigitalIDScreen', 'DigitalIDModalScreen'),
    WebScreen: page.closeHeader,
    PrivacyPolicyScreen: page.policyHeader,
  },
  Tasks: {
    StoresScreen: page.navHeader('quorvi', { isStores: true, showFilter: true }),
    // Renders its own header, which depends on the check-in state.
    QuestsScreen: page.noHeader,
    ProfilingDeliveryMapScreen: page.navHeader('storeSelection'),
    IdealStoreScreen: page.navHeader('storeSelection'),
    StartTrainingScreen: page.noHeader,
    DigitalIDModalScreen: page.digitalIdHeader,
  },
  Balance: {
    BalanceScreen: page.walletHeader('tabNameAccount'),
    TransactionsScreen: page.walletHeader('movements'),
    TransactionDayDetailScreen: page.walletHeader('earningsPerDay'),
    // `walletHeaderWithBalance()` takes the title first and the context second, hence the two
    // calls. `headerTransparent` is added so that the screen extends behind the header, while the
    // bar keeps its brand colour: `StackHeader` prefers the background from `headerStyle` to the
    // transparent fill.
    RedemptionOptionsScreen: (context) => ({
      ...page.walletHeaderWithBalance()(context),
      headerTransparent: true,
    }),
    RedeemRewardScreen: page.walletHeaderWithBalance(),
    WithdrawAmountScreen: page.walletHeaderWithBalance('withdrawFunds'),
    ...forRoutes(
      page.walletHeader(),
      'RedeemSuccessScreen',
      'RedeemErrorScreen',
      'WithdrawBankAccountInfoScreen',
    ),
    WebScreen: page.closeHeader,
    WithdrawInsufficientBalanceScreen: page.noBalanceHeader,
  },
  Notifications: { NoticesScreen: page.navHeader('notifications') },
  Profile: {
    ProfileScreen: page.navHeader('profile', { removeShadow: true }),
    UpdateProfileScreen: page.navHeaderWithBack('editMyInfo', () => ({ rightButtons: 'none' })),
    TargetsListScreen: page.coursesHeader,
    ReleaseNotes: page.releaseNotesHeader,
    EdumeScreen: page.noHeader,
    DigitalIDScreen: page.digitalIdHeader,
    DataPrivacyScreen: page.navHeaderWithBack('data_privacy'),
    InviteFriendsScreen: page.navHeaderWithBack('referralProfileTitle', () => ({
      rightButtons: 'balance',
    })),
    ReferralsHowItWorks: page.referralsHeader,
  },
  Reservations: {
    ReservationsScreen: page.navHeader('reserved'),
    ReservationsInfoGraph: page.navHeaderWithBack('fulfillment', () => ({ rightButtons: 'none' })),
    BookReservationsScreen: page.navHeaderWithBack('reserveShiftTitle'),
  },
  FormScreen: {
    FormProductSearch: task.pickingDrawerOptions('search_product'),
    FormPickingProductList: task.pickingDrawerOptions('picking'),
    FormPickingReviewOrders: task.pickingDrawerOptions('review_orders', { hideButtons: true }),
    FormPickingCashier: task.pickingDrawerOptions('in_chashier'),
    FormPickingCustoms: task.pickingDrawerOptions('picking'),
    FormPickingBellvoOrdersList: task.pickingDrawerOptions('my_assigned_orders', {
      hideButtons: true,
    }),
    FormDeliveryMap: task.deliveryDrawerOptions('delivery_in_progress'),
    FormPinScreen: task.deliveryDrawerOptions('enter_pin'),
    FormResendPinScreen: task.pickingDrawerOptions('resend_pin', { hideButtons: true }),
    FormPinProblemsScreen: task.pickingDrawerOptions('report_problem', { hideButtons: true }),
    FormDeliveryFullRoute: task.pickingDrawerOptions('full_route', { hideButtons: true }),
    FormDeliveryRecomendation: task.pickingDrawerOptions('delivery_in_progress'),
    FormDeliveryPickupOrder: task.deliveryDrawerOptions(''),
    FormDeliverySummary: task.deliveryDrawerOptions('summary'),
    FormUploadEvidence: task.deliveryDrawerOptions('upload_evidence', { hideChatAndSupport: true }),
    FormGeofenceProblems: task.pickingDrawerOptions('incorrect_destination', { hideButtons: true }),
    FormSearchAdress: task.pickingDrawerOptions('search_address', { hideButtons: true }),
    FormOrderSummary: task.orderScreensOptions('order_review'),
    FormOrderReview: task.orderScreensOptions('order_review'),
    ProductOrderReviewScreen: task.productReviewOptions,
    FormPickingProductDetails: task.productDetailsOptions,
    ProductSearch: task.merchandisingSearchOptions('search_product'),
    PDFViewer: task.documentOptions,
    UploadEvidenceReattemptsScreen: task.deliveryDrawerOptions('upload_evidence', {
      hideChatAndSupport: true,
    }),
    ChatSelectorScreen: task.pickingDrawerOptions('chat', {
      hideButtons: true,
      hideCheckinStatus: true,
    }),
  },
};

/** Default options of each stack. */
const stackDefaults: Record<string, NativeStackNavigationOptions | undefined> = {
  // Slides over the tabs, but not as a native modal, which would cover the app's own dialogs.
  App: { headerShown: false, animation: 'slide_from_bottom' },
  TrainingsListScreen: { headerShown: false },
  Tasks: { headerTitleAlign: 'center' },
  FormScreen: { headerTitleAlign: 'center' },
};

/**
 * Later spreads win: shared options, then the stack's defaults, then the route's. For
 * `FormPinScreen` in `FormScreen` that gives the shared `header`, a centred title, and the brand
 * colours with the delivery buttons. A navigator or route without an entry yields `undefined`,
 * which spreads to nothing, so the screen keeps what the earlier layers set. The cast is needed
 * because the route name is known only at run time.
 */
export const optionsOf = (
  navigator: string,
  context: OptionsContext,
): NativeStackNavigationOptions => ({
  // Replaced for routes whose options bring a `header` of their own, such as those built with
  // `navHeader`. `createElement` is used because a `.ts` file cannot contain JSX.
  header: (props) => createElement(StackHeader, props),
  // By default, iOS 26 goes back after a swipe anywhere on the screen, also after one on a map.
  fullScreenGestureEnabled: false,
  ...stackDefaults[navigator],
  ...(headers[navigator]?.[context.route.name as RouteName] as OptionsOf | undefined)?.(context),
});
