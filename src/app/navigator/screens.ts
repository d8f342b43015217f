import { type ComponentType, type ReactNode } from 'react';
import { type RouteAt, type RoutePlace } from '@/model/routes';
import { settings } from '@/platform/settings';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { type RouteComponent, routeOnDemand } from './routeOnDemand';

/** Each screen is a lazy import, and must take the params of the route that it is listed under. */
type Loader<Place extends RoutePlace> = () => Promise<
  (props: ScreenProps<RouteAt<Place>>) => ReactNode
>;

/** A route without a screen fails to compile. */
type Loaders = { [Place in RoutePlace]: Loader<Place> };

/** Both login screens load together: the network may be gone by the time the SMS arrives. */
const login = () =>
  Promise.all([import('../login/OnboardingScreen'), import('../login/PhoneVerificationScreen')]);

/** An order's outcome must show even if the network is gone by then. */
const redeem = () =>
  Promise.all([
    import('@/screens/wallet/redeem/RedeemRewardScreen'),
    import('@/screens/wallet/redeem/outcomeScreens'),
  ]);

const web = () => import('../web/WebScreen').then((m) => m.WebScreen);

const digitalId = () =>
  import('@/screens/profile/digitalId/DigitalIDScreen').then((m) => m.DigitalIDScreen);

const productSearch = () =>
  import('@/screens/picking/search/ModalProductSearch').then((m) => m.ModalProductSearch);

const webForm = () => import('@/screens/quests/webForm/TaskScreen').then((m) => m.TaskScreen);

/** Screen loaders by "navigator/route". */
const loaders: Loaders = {
  'AuthStack/OnboardingScreen': () => login().then(([m]) => m.OnboardingScreen),
  'AuthStack/PhoneVerificationScreen': () => login().then(([, m]) => m.PhoneVerificationScreen),
  'AuthStack/WelcomeScreen': () => import('../web/WelcomeScreen').then((m) => m.WelcomeScreen),
  'AuthStack/SignupStep1Screen': () =>
    import('@/screens/signup-wizard/first-flow/SignupStep1Screen').then((m) => m.SignupStep1Screen),
  'AuthStack/SignupStep2Screen': () =>
    import('@/screens/signup-wizard/first-flow/SignupStep2Screen').then((m) => m.SignupStep2Screen),
  'AuthStack/SignupStep3Screen': () =>
    import('@/screens/signup-wizard/first-flow/SignupStep3Screen').then((m) => m.SignupStep3Screen),
  'AuthStack/SignupStep4Screen': () =>
    import('@/screens/signup-wizard/first-flow/SignupStep4Screen').then((m) => m.SignupStep4Screen),
  'AuthStack/SignupWelcomeStepScreen': () =>
    import('@/screens/signup-wizard/second-flow/SignupWelcomeStepScreen').then(
      (m) => m.SignupWelcomeStepScreen,
    ),
  'AuthStack/SignupInfoStepScreen': () =>
    import('@/screens/signup-wizard/second-flow/SignupInfoStepScreen').then(
      (m) => m.SignupInfoStepScreen,
    ),
  'AuthStack/SignupDocumentsStepScreen': () =>
    import('@/screens/signup-wizard/second-flow/SignupDocumentsStepScreen').then(
      (m) => m.SignupDocumentsStepScreen,
    ),
  'AuthStack/SignupPicturesStepScreen': () =>
    import('@/screens/signup-wizard/second-flow/SignupPicturesStepScreen').then(
      (m) => m.SignupPicturesStepScreen,
    ),
  'AuthStack/SignupTrainingInfoStepScreen': () =>
    import('@/screens/signup-wizard/second-flow/SignupTrainingInfoStepScreen').then(
      (m) => m.SignupTrainingInfoStepScreen,
    ),
  'AuthStack/SignupTrainingStepScreen': () =>
    import('@/screens/signup-wizard/second-flow/SignupTrainingStepScreen').then(
      (m) => m.SignupTrainingStepScreen,
    ),
  'AuthStack/SignupTrainingFinished': () =>
    import('@/screens/signup-wizard/second-flow/SignupTrainingFinishedScreen').then(
      (m) => m.SignupTrainingFinishedScreen,
    ),
  'AuthStack/GreetingScreen': () =>
    import('@/screens/onboarding/revamp/registration/GreetingScreen').then((m) => m.GreetingScreen),
  'AuthStack/SignupScreen': () =>
    import('@/screens/onboarding/revamp/registration/SignupScreen').then((m) => m.SignupScreen),
  'AuthStack/KnowYourCostumerScreen': () =>
    import('@/screens/onboarding/revamp/identity/KnowYourCostumerScreen').then(
      (m) => m.KnowYourCostumerScreen,
    ),
  'AuthStack/StoreSelectionScreen': () =>
    import('@/screens/onboarding/revamp/store/StoreSelectionScreen').then(
      (m) => m.StoreSelectionScreen,
    ),
  'AuthStack/ModalSelectStore': () =>
    import('@/screens/onboarding/revamp/store/ModalSelectStoreOnboarding').then(
      (m) => m.ModalSelectStoreOnboarding,
    ),
  'AuthStack/UserTypeDetailsScreen': () =>
    import('@/screens/onboarding/revamp/store/UserTypeDetailsScreen').then(
      (m) => m.UserTypeDetailsScreen,
    ),
  'AuthStack/FinishOnboardingScreen': () =>
    import('@/screens/onboarding/revamp/store/FinishOnboardingScreen').then(
      (m) => m.FinishOnboardingScreen,
    ),
  'Tasks/IdealStoreScreen': () =>
    import('@/screens/onboarding/trainee/IdealStoreScreen').then((m) => m.IdealStoreScreen),
  'Tasks/ProfilingDeliveryMapScreen': () =>
    import('@/screens/onboarding/trainee/ProfilingDeliveryMapScreen').then(
      (m) => m.ProfilingDeliveryMapScreen,
    ),
  'Tasks/StartTrainingScreen': () =>
    import('@/screens/onboarding/trainee/StartTrainingScreen').then((m) => m.StartTrainingScreen),
  // One web view screen for all external pages; the routes differ only in their headers.
  'AuthStack/EdumeTrainingScreen': web,
  'AuthStack/WebScreen': web,
  'AuthStack/PrivacyPolicyScreen': web,
  'Balance/WebScreen': web,
  'Profile/ReleaseNotes': web,
  'Profile/EdumeScreen': web,
  'Profile/ReferralsHowItWorks': web,
  'TrainingsListScreen/EdumeScreen': web,
  'App/ModalWebScreen': web,
  'Notifications/NoticesScreen': () =>
    import('@/screens/profile/notices/NoticesScreen').then((m) => m.NoticesScreen),
  'Profile/InviteFriendsScreen': () =>
    import('@/screens/profile/referrals/InviteFriendsScreen').then((m) => m.InviteFriendsScreen),
  'Profile/TargetsListScreen': () =>
    import('@/screens/profile/trainings/TargetsListScreen').then((m) => m.TargetsListScreen),
  'TrainingsListScreen/TrainingsListScreen': () =>
    import('@/screens/profile/trainings/TrainingsListScreen').then((m) => m.TrainingsListScreen),
  'App/ModalSupportScreen': () =>
    import('@/screens/profile/help/ModalSupport').then((m) => m.ModalSupport),
  'Balance/BalanceScreen': () =>
    import('@/screens/wallet/movements/BalanceScreen').then((m) => m.BalanceScreen),
  'Balance/TransactionsScreen': () =>
    import('@/screens/wallet/movements/TransactionsScreen').then((m) => m.TransactionsScreen),
  'Balance/TransactionDayDetailScreen': () =>
    import('@/screens/wallet/movements/TransactionDayDetailScreen').then(
      (m) => m.TransactionDayDetailScreen,
    ),
  'Balance/RedemptionOptionsScreen': () =>
    import('@/screens/wallet/redeem/RedemptionOptionsScreen').then(
      (m) => m.RedemptionOptionsScreen,
    ),
  'Balance/RedeemRewardScreen': () => redeem().then(([m]) => m.RedeemRewardScreen),
  'Balance/WithdrawBankAccountInfoScreen': () =>
    import('@/screens/wallet/account/WithdrawBankAccountInfoScreen').then(
      (m) => m.WithdrawBankAccountInfoScreen,
    ),
  'Balance/WithdrawAmountScreen': () =>
    import('@/screens/wallet/withdraw/WithdrawAmountScreen').then((m) => m.WithdrawAmountScreen),
  'Balance/WithdrawInsufficientBalanceScreen': () =>
    import('@/screens/wallet/withdraw/WithdrawInsufficientBalanceScreen').then(
      (m) => m.WithdrawInsufficientBalanceScreen,
    ),
  'Balance/RedeemSuccessScreen': () => redeem().then(([, m]) => m.RedeemSuccessScreen),
  'Balance/RedeemErrorScreen': () => redeem().then(([, m]) => m.RedeemErrorScreen),
  'Profile/ProfileScreen': () =>
    import('@/screens/profile/home/ProfileScreen').then((m) => m.ProfileScreen),
  'Profile/UpdateProfileScreen': () =>
    import('@/screens/profile/update/UpdateProfileScreen').then((m) => m.UpdateProfileScreen),
  'Profile/DataPrivacyScreen': () =>
    import('@/screens/profile/privacy/DataPrivacyScreen').then((m) => m.DataPrivacyScreen),
  'Profile/DigitalIDScreen': digitalId,
  'AuthStack/DigitalIDScreen': digitalId,
  'AuthStack/DigitalIDModalScreen': digitalId,
  'Tasks/DigitalIDModalScreen': digitalId,
  'Tasks/StoresScreen': () => import('@/screens/stores/StoresScreen').then((m) => m.StoresScreen),
  'Tasks/TaskScreen': webForm,
  'Reservations/QuestScreen': webForm,
  'Reservations/ReservationsScreen': () =>
    import('@/screens/reservations/ReservationsScreen').then((m) => m.ReservationsScreen),
  'Reservations/ReservationsInfoGraph': () =>
    import('@/screens/reservations/ranking/ReservationsInfoGraph').then(
      (m) => m.ReservationsInfoGraph,
    ),
  'Reservations/BookReservationsScreen': () =>
    import('@/screens/reservations/booking/BookReservationsScreen').then(
      (m) => m.BookReservationsScreen,
    ),
  'App/ModalSelectStore': () =>
    import('@/screens/onboarding/trainee/ModalSelectStore').then((m) => m.ModalSelectStore),
  'App/FilterScreen': () => import('@/screens/stores/FilterScreen').then((m) => m.FilterScreen),
  'Tasks/QuestsScreen': () => import('@/screens/quests/QuestsScreen').then((m) => m.QuestsScreen),
  'App/ModalCancelOrder': () =>
    import('@/screens/quests/ModalCancelOrderScreen').then((m) => m.ModalCancelOrderScreen),
  'App/CheckinCluster': () =>
    import('@/screens/orders-handler/CheckinCluster').then((m) => m.CheckinCluster),
  'App/CheckinSuccess': () =>
    import('@/screens/orders-handler/CheckinSuccess').then((m) => m.CheckinSuccess),
  'App/ModalChooseOption': () =>
    import('@/screens/orders-handler/ModalChooseOption').then((m) => m.ModalChooseOption),
  'FormScreen/FormScreen': () => import('@/screens/forms/FormScreen').then((m) => m.FormScreen),
  'FormScreen/FormBody': () => import('@/screens/forms/FormBody').then((m) => m.FormBody),
  'FormScreen/FormSeparate': () =>
    import('@/screens/forms/FormSeparate').then((m) => m.FormSeparate),
  'FormPickingProductList/PickingList': () =>
    import('@/screens/picking/list/PickingProductsList').then((m) => m.PickingProductsList),
  'FormScreen/FormSection': () =>
    import('@/screens/picking/list/FormSection').then((m) => m.FormSection),
  'App/SelectOrderScreen': () =>
    import('@/screens/picking/stockouts/ModalSelectOrder').then((m) => m.ModalSelectOrder),
  'FormScreen/FormFooter': () => import('@/screens/forms/FormFooter').then((m) => m.FormFooter),
  'FormPickingReviewOrders/PickingList': () =>
    import('@/screens/picking-review/review/PickingReviewOrders').then(
      (m) => m.PickingReviewOrders,
    ),
  'FormScreen/FormOrderSummary': () =>
    import('@/screens/picking-review/review/FormOrderSummary').then((m) => m.FormOrderSummary),
  'FormScreen/FormOrderReview': () =>
    import('@/screens/picking-review/review/FormOrderReview').then((m) => m.FormOrderReview),
  'FormPickingCustoms/PickingList': () =>
    import('@/screens/picking-review/cashier/PickingCustoms').then((m) => m.PickingCustoms),
  'FormPickingCashier/PickingList': () =>
    import('@/screens/picking-review/cashier/PickingCashier').then((m) => m.PickingCashier),
  'FormScreen/ProductOrderReviewScreen': () =>
    import('@/screens/picking-review/drawer/ProductOrderReview').then((m) => m.ProductOrderReview),
  'FormScreen/FormPickingBellvoOrdersList': () =>
    import('@/screens/picking-review/clientOrders/BellvoOrdersList').then(
      (m) => m.BellvoOrdersList,
    ),
  'App/CancelGenericScreen': () =>
    import('@/screens/picking-review/cancellation/CancelGenericScreen').then(
      (m) => m.CancelGenericScreen,
    ),
  'App/CancelBellvoScreen': () =>
    import('@/screens/picking-review/cancellation/CancelBellvoScreen').then(
      (m) => m.CancelBellvoScreen,
    ),
  'FormScreen/PDFViewer': () =>
    import('@/screens/picking-review/drawer/PDFViewerScreen').then((m) => m.PDFViewerScreen),
  'App/FormSubmission': () =>
    import('@/screens/forms/submission/FormSubmission').then((m) => m.FormSubmission),
  'FormScreen/FormPickingProductDetails': () =>
    import('@/screens/picking/product/PickingProductDetails').then((m) => m.PickingProductDetails),
  'App/ModalReportProblem': () =>
    import('@/screens/picking/product/ModalReportProblem').then((m) => m.ModalReportProblem),
  'App/BarCode': () =>
    import('@/screens/picking/scanner/ModalBarcodeScan').then((m) => m.ModalBarcodeScan),
  'FormProductSearch/PickingList': productSearch,
  'FormScreen/ProductSearch': productSearch,
  'FormScreen/ChatSelectorScreen': () =>
    import('@/screens/chat/ChatSelectorScreen').then((m) => m.ChatSelectorScreen),
  'App/ChatScreen': () => import('@/screens/chat/ChatScreen').then((m) => m.ChatScreen),
  'App/FormBarcodeScan': () =>
    import('@/screens/forms/evidence/ModalFormBarcodeScan').then((m) => m.ModalFormBarcodeScan),
  'App/FormDeliverySignature': () =>
    import('@/screens/forms/evidence/SignatureCaptureScreen').then((m) => m.SignatureCaptureScreen),
  'FormDeliveryPickupOrder/PickingList': () =>
    import('@/screens/delivery/pickup/DeliveryPickupOrder').then((m) => m.DeliveryPickupOrder),
  'FormDeliveryMap/PickingList': () =>
    import('@/screens/delivery/map/DeliveryMap').then((m) => m.DeliveryMap),
  'FormDeliveryFullRoute/PickingList': () =>
    import('@/screens/delivery/map/DeliveryFullRoute').then((m) => m.DeliveryFullRoute),
  'FormDeliverySummary/PickingList': () =>
    import('@/screens/delivery/summary/DeliverySummary').then((m) => m.DeliverySummary),
  'FormPinScreen/PickingList': () =>
    import('@/screens/delivery/pin/PinScreen').then((m) => m.PinScreen),
  'FormResendPinScreen/PickingList': () =>
    import('@/screens/delivery/pin/ResendPinScreen').then((m) => m.ResendPinScreen),
  'FormPinProblemsScreen/PickingList': () =>
    import('@/screens/delivery/pin/PinProblemsScreen').then((m) => m.PinProblemsScreen),
  'App/ReportProblemScreen': () =>
    import('@/screens/delivery/problems/ReportReattemptsScreen').then(
      (m) => m.ReportReattemptsScreen,
    ),
  'UploadEvidenceReattemptsScreen/PickingList': () =>
    import('@/screens/delivery/problems/UploadEvidenceReattemptsScreen').then(
      (m) => m.UploadEvidenceReattemptsScreen,
    ),
  'FormUploadEvidence/PickingList': () =>
    import('@/screens/delivery/problems/UploadEvidence').then((m) => m.UploadEvidence),
  'FormGeofenceProblems/PickingList': () =>
    import('@/screens/delivery/problems/GeofenceProblems').then((m) => m.GeofenceProblems),
  'FormSearchAdress/PickingList': () =>
    import('@/screens/delivery/address/SearchAdress').then((m) => m.SearchAdress),
  'FormDeliveryRecomendation/PickingList': () =>
    import('@/screens/delivery/door/DeliveryRecommendation').then((m) => m.DeliveryRecommendation),
  // Development builds only; nothing else navigates there.
  'AuthStack/ModalQrScan': async () =>
    settings.devTools ? (await import('../environment/ModalQrScan')).ModalQrScan : () => null,
};

const screen = (load: () => Promise<unknown>) =>
  routeOnDemand(load as () => Promise<ComponentType>);

const screens = new Map(Object.entries(loaders).map(([place, load]) => [place, screen(load)]));

export function screenFor(navigator: string, route: string): RouteComponent {
  const found = screens.get(`${navigator}/${route}`);
  if (!found) throw new Error(`${navigator}/${route} is not a screen`);
  return found;
}
