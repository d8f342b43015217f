/**
 * Every route of the app. The names are data: task records store their current step as a route
 * name, and links and pushes refer to routes too. So they keep their spelling, however odd.
 */
type Kind = 'switch' | 'stack' | 'modals' | 'tabs' | 'pickingDrawer' | 'deliveryDrawer';

/** A route is one screen, or holds a navigator with routes of its own. */
export type RouteNode = 'screen' | NavigatorNode;
/**
 * One node of the route tree, nested to any depth. `routes` is `readonly` so that the literals
 * built with `as const` and `const` type parameters fit it, and its string keys leave the exact
 * names to be inferred by `navigator`.
 */
export type NavigatorNode = { kind: Kind; routes: { readonly [name: string]: RouteNode } };

/**
 * Returns its argument untouched; the work is in the types. The constraint checks the tree's
 * shape, while `const T` keeps each name and kind as a literal. Annotating `routes` as
 * `NavigatorNode` instead would widen the names to `string`, and a misspelt route would then
 * compile.
 */
function navigator<const T extends NavigatorNode>(node: T): T {
  return node;
}

/**
 * Builds a stack that holds nothing but plain screens. A stack with a navigator inside, such as
 * `FormScreen`, has to be written out.
 */
function stack<const Name extends string>(...names: Name[]) {
  return { kind: 'stack', routes: screens(...names) } as const;
}

/**
 * Turns names into sibling leaves: `screens('A', 'B')` gives `{ A: 'screen', B: 'screen' }`.
 * `Object.fromEntries` loses the literal keys, so the cast restores them; the compiler doesn't
 * check it against the mapping above it. A repeated name collapses into one key.
 */
function screens<const Name extends string>(...names: Name[]) {
  return Object.fromEntries(names.map((name) => [name, 'screen'])) as { [K in Name]: 'screen' };
}

/** A step of picking or delivery: its screen, with the order details in a right-hand drawer. */
const picking = { kind: 'pickingDrawer', routes: screens('PickingList') } as const;
/**
 * Differs from `picking` only in its kind. Each route that uses it shares this one object.
 * `RouteAt` matches the inner name `PickingList` literally, so renaming it here alone would make
 * `RouteAt` resolve to `never` for these places.
 */
const delivery = { kind: 'deliveryDrawer', routes: screens('PickingList') } as const;

/**
 * The single source for both the runtime tree and the types below. A name may recur in different
 * navigators, as `WebScreen` does in `AuthStack` and `Balance`, but it is then one `RouteName`
 * with one params type. `FormScreen` is both a navigator and a screen inside it.
 */
export const routes = navigator({
  kind: 'switch',
  routes: {
    AuthScreen: 'screen',
    AuthStack: stack(
      'OnboardingScreen',
      'ModalQrScan',
      'SignupWelcomeStepScreen',
      'SignupInfoStepScreen',
      'SignupDocumentsStepScreen',
      'SignupPicturesStepScreen',
      'SignupTrainingInfoStepScreen',
      'SignupTrainingStepScreen',
      'SignupTrainingFinished',
      'DigitalIDScreen',
      'EdumeTrainingScreen',
      'SignupStep1Screen',
      'SignupStep2Screen',
      'SignupStep3Screen',
      'SignupStep4Screen',
      'PhoneVerificationScreen',
      'WelcomeScreen',
      'GreetingScreen',
      'SignupScreen',
      'KnowYourCostumerScreen',
      'UserTypeDetailsScreen',
      'StoreSelectionScreen',
      'FinishOnboardingScreen',
      'WebScreen',
      'PrivacyPolicyScreen',
      'ModalSelectStore',
      'DigitalIDModalScreen',
    ),
    App: {
      kind: 'modals',
      routes: {
        TabNavigator: {
          kind: 'tabs',
          routes: {
            Tasks: stack(
              'StoresScreen',
              'TaskScreen',
              'QuestsScreen',
              'ProfilingDeliveryMapScreen',
              'IdealStoreScreen',
              'StartTrainingScreen',
              'DigitalIDModalScreen',
            ),
            Balance: stack(
              'BalanceScreen',
              'TransactionsScreen',
              'TransactionDayDetailScreen',
              'RedemptionOptionsScreen',
              'RedeemRewardScreen',
              'RedeemSuccessScreen',
              'RedeemErrorScreen',
              'WithdrawBankAccountInfoScreen',
              'WithdrawAmountScreen',
              'WebScreen',
              'WithdrawInsufficientBalanceScreen',
            ),
            Notifications: stack('NoticesScreen'),
            Profile: stack(
              'ProfileScreen',
              'UpdateProfileScreen',
              'TargetsListScreen',
              'ReleaseNotes',
              'EdumeScreen',
              'DigitalIDScreen',
              'DataPrivacyScreen',
              'InviteFriendsScreen',
              'ReferralsHowItWorks',
            ),
            Reservations: stack(
              'ReservationsScreen',
              'QuestScreen',
              'ReservationsInfoGraph',
              'BookReservationsScreen',
            ),
          },
        },
        ...screens(
          'BarCode',
          'ModalSupportScreen',
          'CancelBellvoScreen',
          'CancelGenericScreen',
          'ReportProblemScreen',
          'FormDeliverySignature',
          'FormSubmission',
          'ModalCancelOrder',
          'ModalChooseOption',
          'FilterScreen',
          'CheckinCluster',
          'CheckinSuccess',
        ),
        FormScreen: {
          kind: 'stack',
          routes: {
            FormScreen: 'screen',
            FormProductSearch: picking,
            FormPickingProductList: picking,
            FormPickingReviewOrders: picking,
            FormPickingCashier: picking,
            FormPickingCustoms: picking,
            FormPickingBellvoOrdersList: 'screen',
            FormDeliveryMap: delivery,
            FormPinScreen: picking,
            FormResendPinScreen: picking,
            FormPinProblemsScreen: picking,
            FormDeliveryFullRoute: delivery,
            FormDeliveryRecomendation: delivery,
            FormDeliveryPickupOrder: delivery,
            FormDeliverySummary: delivery,
            FormUploadEvidence: picking,
            FormGeofenceProblems: delivery,
            FormSearchAdress: delivery,
            FormOrderSummary: 'screen',
            FormOrderReview: 'screen',
            ProductOrderReviewScreen: 'screen',
            FormBody: 'screen',
            FormSeparate: 'screen',
            FormSection: 'screen',
            FormPickingProductDetails: 'screen',
            FormFooter: 'screen',
            ProductSearch: 'screen',
            PDFViewer: 'screen',
            UploadEvidenceReattemptsScreen: picking,
            ChatSelectorScreen: 'screen',
          },
        },
        TrainingsListScreen: stack('TrainingsListScreen', 'EdumeScreen'),
        ...screens(
          'ModalReportProblem',
          'ModalSelectStore',
          'SelectOrderScreen',
          'FormBarcodeScan',
          'ModalWebScreen',
          'ChatScreen',
        ),
      },
    },
  },
});

/**
 * Collects the names at every level: `Notifications` contributes itself and `NoticesScreen`, and a
 * plain screen adds nothing below its own name. The drawer test must come first, because a drawer
 * has `routes` too and would otherwise add `PickingList`. The drawer's own name still counts,
 * since its parent lists it.
 */
type NamesIn<Node> = Node extends { kind: `${string}Drawer` }
  ? never
  : Node extends { routes: infer Routes }
    ? { [Name in keyof Routes]: Name | NamesIn<Routes[Name]> }[keyof Routes]
    : never;

/** What a navigation can ask for. The one route inside a drawer is reached by the drawer's own. */
export type RouteName = Extract<NamesIn<typeof routes>, string>;

/**
 * `Holder` is just the nearest navigator, not the whole path, so `EdumeScreen` yields
 * `Profile/EdumeScreen` and `TrainingsListScreen/EdumeScreen`. Unlike `NamesIn`, this descends
 * into drawers, giving places such as `FormDeliveryMap/PickingList`.
 */
type ScreensIn<Holder extends string, Node> = Node extends { routes: infer Routes }
  ? {
      /**
       * A screen becomes a place under the current holder; a navigator is replaced by the places
       * inside it, with its own name as their holder. The lookup after the braces flattens the
       * result into a union. `& string` is needed because a template literal type doesn't accept
       * symbol keys.
       */
      [Name in keyof Routes & string]: Routes[Name] extends 'screen'
        ? `${Holder}/${Name}`
        : ScreensIn<Name, Routes[Name]>;
    }[keyof Routes & string]
  : never;

/**
 * A screen's route with its navigator, as "Balance/WebScreen": some names are in several. The root
 * navigator imports the gate itself.
 */
export type RoutePlace = Exclude<ScreensIn<'Root', typeof routes>, 'Root/AuthScreen'>;

/** The route whose params the screen at a place receives: inside a drawer, the drawer's own. */
export type RouteAt<Place extends RoutePlace> = Extract<
  Place extends `${infer Drawer}/PickingList`
    ? Drawer
    : Place extends `${string}/${infer Name}`
      ? Name
      : never,
  RouteName
>;
