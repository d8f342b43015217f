import { createContext, useContext } from 'react';
import { k } from '@/services/config';
import { type Session, type SessionFunctions, type SessionState } from './session.types';

/** The session before login. */
export const initialSession: SessionState = {
  isAppReady: null,
  hasInternet: null,
  error: null,
  isLoggedInElsewhere: false,
  isNavMenuVisible: false,
  showStoresAs: 'MAP',
  taskFilters: { ...k.defaultTaskFilters },
  userTypeData: {},
  numberOfReservedQuests: 0,
  reservationLimit: 0,

  userId: '',
  userTypeId: 1,
  userType: '',
  currencySymbol: '',
  balance: 0,
  username: '',
  phone: '',
  email: '',
  name: '',
  lastname1: '',
  lastname2: '',
  profileImageUrl: '',
  referredBy: '',
  gender: '',
  birthday: '',
  zipCode: '',
  settings: {},
  shopperDetails: { document: { selfieId: null } },
  origin: '',
  referralCode: null,
  reservationExpirationTime: '',

  showingGallery: false,
  galleryImages: [],
  showingCallCustomerModal: false,
  showingNavigationOptions: false,
  quest: null,
  batchedQuests: [],
  questsToReturn: [],
  questsToStore: [],
  source: null,
  showingUpdatedPrivacyPolicy: false,
  isModalLoading: false,
  shownReferralDialog: false,
  willShowReferredDialog: null,
  showReferredDialog: false,
  notification: null,
  notificationTime: 5,
  showingYafOptions: false,
  showingYafDialog: false,
  currentYafValue: '',

  socket: null,
  channel: null,
  socketComms: null,
};

const noop = () => undefined;
const asyncNoop = async () => undefined;

export const noopSessionFunctions: SessionFunctions = {
  updateUserData: asyncNoop,
  applySavedProfile: noop,
  updateBalanceLocally: noop,
  updateError: noop,
  updateNavMenuVisibility: noop,
  updateStoresVisibility: noop,
  updateFilters: noop,
  clearData: async () => 200,
  showGallery: noop,
  hideGallery: noop,
  showCallCustomerModal: noop,
  hideCallCustomerModal: noop,
  showNavigationOptions: noop,
  hideNavigationOptions: noop,
  addGeoFence: noop,
  removeGeoFence: async () => false,
  initBGLocation: asyncNoop,
  stopBGLocation: asyncNoop,
  joinWebSocketChannel: asyncNoop,
  handleDeepLink: asyncNoop,
  closeChatConversation: noop,
  showUpdatedPrivacyPolicy: noop,
  hideUpdatedPrivacyPolicy: asyncNoop,
  openWebView: noop,
  updateShowReferredDialog: noop,
  handleShowReferredDialog: asyncNoop,
  onHowItWorksPress: asyncNoop,
  onShareCodePress: asyncNoop,
  onReferredPlanPress: noop,
  showYafOptions: asyncNoop,
  hideYafOptions: noop,
  showYafDialog: noop,
  hideYafDialog: noop,
  setYafBase: asyncNoop,
};

/** The session context. Outside its provider the state is empty and the functions are no-ops. */
export const ContextManager = createContext<Session>({
  ...initialSession,
  ...noopSessionFunctions,
});

export const useSession = (): Session => useContext(ContextManager);
