import { type Brand, type Quest, type Store } from '../Quest';
import { type Cluster } from '../Store';
import { type Coordinates } from '../wire';

export type QuestsScreenParams = {
  store: Store;
  /** The store's position. */
  location?: Coordinates | null;
  /** The type of the store's tasks. */
  type?: string | null;
  userId: string;
  userTypeId: number;
  brand?: Brand | null;
  tabIndex?: number;
  /** An invitation to show at once. */
  popupQuest?: Quest | null;
  /** A force-assigned order to show at once. */
  forceAssignedQuest?: Quest | null;
  /** A trainee's in-store training: the only way out is to leave the sign-up. */
  isDummyTaskType?: boolean;
  /** The training task. */
  quest?: Quest;
  /** The spelling is data. */
  dummyTaskAssingedId?: string | number | null;
  /** Read by the tab bar, which is otherwise hidden on all but a stack's first screen. */
  forceTabBar?: boolean;
};

export type WebFormParams = {
  task: Quest;
  retailerName?: string;
  showCamera?: boolean;
  /** Lets the opener reload its list. */
  onGoBack?: () => void;
};

export type CancelOrderStatus = 'MANUALLY' | 'CANCEL_DELIVERY';

export type CancelOrderParams = {
  task: Quest;
  onDismiss?: () => void;
  /** Receives `afterUpdate` unchanged. */
  onCancel?: (status: CancelOrderStatus, task: Quest, afterUpdate?: unknown) => void;
  afterUpdate?: unknown;
  /** The worker can no longer complete the task by hand. */
  onlyFullCancellation?: boolean;
  backgroundColors?: string;
};

/** Asks the worker why an order was not accepted. */
export type ChooseOptionParams = {
  title: string;
  message: string;
  buttonText: string;
  quest: Quest;
  options: readonly string[];
  /** Called when a text has been chosen, before the screen closes. */
  onClosing?: () => void;
  /** Called with the chosen text shortly after the screen has closed. */
  onChooseOption: (option: string) => void;
  testID?: string;
};

/** The receipt of a check-in or check-out. */
export type CheckinSuccessParams = {
  /** The registration code. */
  reference: string | number;
  showCheckout?: boolean;
  typeOfUser: string;
  store?: Store;
  brand?: Brand | null;
  location?: Coordinates | null;
  clusterName?: string | null;
  /** Called as the receipt closes, before the app restarts. */
  onNavigateBack?: () => void;
};

export type MarketplaceRouteParams = {
  StoresScreen: { userCheckedIn?: boolean } | undefined;
  FilterScreen: undefined;
  QuestsScreen: QuestsScreenParams;
  TaskScreen: WebFormParams;
  QuestScreen: WebFormParams;
  ModalCancelOrder: CancelOrderParams;
  ModalChooseOption: ChooseOptionParams;
  CheckinCluster: { cluster: Cluster; userId: string };
  CheckinSuccess: CheckinSuccessParams;
};
