import { type Channel, type Socket } from 'phoenix';
import { type FormSchema } from '@/model/Form';
import { type Quest, type Store } from '@/model/Quest';
import {
  type ShopperDetails,
  type UserProfile,
  type UserSettings,
  type UserTypeData,
} from '@/model/User';
import { type Coordinates } from '@/model/wire';

/** What a screen's error view shows. An `ApiError` plus its trace id fits this type. */
export type SessionError = {
  statusCode: number;
  statusText: string;
  traceId?: string;
  /** The login has expired: the worker must log in again. */
  isLoginOver?: boolean;
};

export type TaskFilters = Readonly<
  Record<string, { id: number; key: string; name: string; switch: boolean }>
>;

export type InAppNotification = {
  notificationID: string;
  title?: string;
  body?: string;
  launchURL?: string;
};

export type StoresView = 'MAP' | 'LIST';

/** The worker's profile, flattened. Optional fields are set once it has loaded. */
type ProfileState = {
  status?: string | null;
  userId: string;
  userTypeId: number;
  userType: string;
  /** Two-letter ISO code. */
  country?: string;
  currencySymbol: string;
  balance: number;
  username: string;
  phone: string;
  email: string;
  name: string;
  lastname1: string;
  lastname2: string;
  profileImageUrl: string;
  referredBy: string;
  gender: string;
  birthday: string;
  zipCode: string;
  settings: UserSettings;
  shopperDetails: ShopperDetails;
  origin: string;
  referralCode: string | null;
  curp?: UserProfile['curp'];
  updateDate?: UserProfile['updateDate'];
  state?: UserProfile['state'];
  municipality?: UserProfile['municipality'];
  sourceUser?: string | null;
  ignoreLocation?: boolean;
  requireCheckin?: boolean;
  isReservationsActive?: boolean;
  supportOrdersHandler?: boolean;
  /** Local, as "DD MMM, HH:mm". */
  reservationExpirationTime: string;
};

/**
 * Every field, even without a value: saves repeat the session's fields, so one that is not loaded
 * would be emptied on the backend.
 */
export type LoadedProfile = { [Field in keyof Required<ProfileState>]: ProfileState[Field] };

/** Profile fields that the backend has just accepted. Nested objects may be partial. */
export type SavedProfile = Partial<ProfileState>;

type AppStatus = {
  /** Only the splash screen renders until this is true. */
  isAppReady: boolean | null;
  /** Null until the first connectivity event. */
  hasInternet: boolean | null;
  error: SessionError | null;
  /** The worker has since logged in on another phone. */
  isLoggedInElsewhere: boolean;
  isNavMenuVisible: boolean;
  showStoresAs: StoresView;
  taskFilters: TaskFilters;
  userTypeData: UserTypeData;
  numberOfReservedQuests: number;
  reservationLimit: number;
};

type Overlays = {
  showingGallery: boolean;
  galleryImages: { uri: string }[];
  showingCallCustomerModal: boolean;
  showingNavigationOptions: boolean;
  quest: Quest | null;
  batchedQuests: Quest[] | null;
  questsToReturn: Quest[];
  questsToStore: Quest[];
  schema?: FormSchema;
  /** The batch's forms, by each order's `index`. */
  schemas?: FormSchema[];
  /** The calling screen in upper snake case. */
  source: string | null;
  showingUpdatedPrivacyPolicy: boolean;
  isModalLoading: boolean;
  shownReferralDialog: boolean;
  /** Only `false` suppresses the referred-worker dialog. */
  willShowReferredDialog: boolean | null;
  showReferredDialog: boolean;
  referrerName?: string;
  referrerRewardAmount?: number;
  /** What a friend who signs up with the worker's code earns. */
  refereeRewardAmount?: number;
  referrerRewardAmountCurrency?: string;
  notification: InAppNotification | null;
  /** Seconds. */
  notificationTime: number;
  showingYafOptions: boolean;
  showingYafDialog: boolean;
  currentYafValue: string;
};

type Sockets = { socket: Socket | null; channel: Channel | null; socketComms: Socket | null };

export type SessionState = ProfileState & AppStatus & Overlays & Sockets;

export type SessionFunctions = {
  /**
   * Reloads the profile in the background. With `limit`, only sets the reservation limit. A silent
   * reload shows no error, unless the account is blocked or the worker has to log in again.
   */
  updateUserData: (limit?: number, options?: { isSilent?: boolean }) => Promise<void>;
  /** Merges an accepted write into the profile, until a load that started after it arrives. */
  applySavedProfile: (changes: SavedProfile) => void;
  /** Subtracts the amount from the displayed balance. */
  updateBalanceLocally: (amount?: number) => void;
  updateError: (error?: SessionError | null) => void;
  updateNavMenuVisibility: (visible: boolean) => void;
  updateStoresVisibility: (mode?: StoresView) => void;
  updateFilters: (filters: TaskFilters) => void;
  /** Logs out. Always resolves to 200, even if a step fails. */
  clearData: () => Promise<number>;
  showGallery: (images: { uri: string }[]) => void;
  hideGallery: () => void;
  showCallCustomerModal: (
    quest: Quest,
    source?: string | null,
    schema?: FormSchema,
    batchedQuests?: Quest[] | null,
  ) => void;
  hideCallCustomerModal: () => void;
  showNavigationOptions: (
    quest: Quest,
    questsToReturn?: Quest[],
    questsToStore?: Quest[],
    batchedQuests?: Quest[] | null,
    schema?: FormSchema,
    schemas?: FormSchema[],
  ) => void;
  hideNavigationOptions: () => void;
  addGeoFence: (
    identifier: string,
    position: { latitude: number | string; longitude: number | string },
    radius?: number,
  ) => void;
  removeGeoFence: (identifier: string) => Promise<boolean>;
  initBGLocation: (phone?: string, userId?: string, skipWhenRunning?: boolean) => Promise<void>;
  stopBGLocation: () => Promise<void>;
  /** Creates the worker's channel; the caller adds its listeners and joins it. */
  joinWebSocketChannel: (
    store: Store,
    location: Coordinates | null,
  ) => Promise<Channel | undefined>;
  /** Follows a link of the app's own site. It is not trusted: the worker confirms what it grants. */
  handleDeepLink: (url: string) => Promise<void>;
  closeChatConversation: (questId: string, conversationId: string) => void;
  showUpdatedPrivacyPolicy: () => void;
  hideUpdatedPrivacyPolicy: () => Promise<void>;
  /** Opens the personal data transfer page ("PDT") or the privacy policy ("PP"). */
  openWebView: (page: 'PDT' | 'PP') => void;
  updateShowReferredDialog: (willShow: boolean) => void;
  handleShowReferredDialog: () => Promise<void>;
  onHowItWorksPress: () => Promise<void>;
  onShareCodePress: () => Promise<void>;
  onReferredPlanPress: () => void;
  showYafOptions: () => Promise<void>;
  hideYafOptions: () => void;
  showYafDialog: () => void;
  hideYafDialog: () => void;
  setYafBase: (value?: string | null) => Promise<void>;
};

export type Session = SessionState & SessionFunctions;
