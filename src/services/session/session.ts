import { createContext, useContext } from 'react';
import { k } from '@/services/config';
import { type Session, type SessionFunctions, type SessionState } from './session.types';

/** The session before anybody is known. */
export const initialSession: SessionState = {
  isAppReady: null,
  hasInternet: null,
  error: null,
  isNavMenuVisible: false,
  showStoresAs: 'MAP',
  taskFilters: { ...k.defaultTaskFilters },
  userTypeData: {},
  numberOfReservedQuests: 0,
  reservationLimit: 0,
  reservationExpirationTime: '',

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

const ignored = () => undefined;
const done = async () => undefined;

export const noopSessionFunctions: SessionFunctions = {
  updateUserData: done,
  updateBalanceLocally: ignored,
  updateError: ignored,
  updateNavMenuVisibility: ignored,
  updateStoresVisibility: ignored,
  updateFilters: ignored,
  clearData: async () => 200,
  showGallery: ignored,
  hideGallery: ignored,
  showCallCustomerModal: ignored,
  hideCallCustomerModal: ignored,
  showNavigationOptions: ignored,
  hideNavigationOptions: ignored,
  addGeoFence: ignored,
  removeGeoFence: async () => false,
  initBGLocation: done,
  stopBGLocation: done,
  joinWebSocketChannel: done,
  closeChatConversation: ignored,
  showUpdatedPrivacyPolicy: ignored,
  hideUpdatedPrivacyPolicy: done,
  openWebView: ignored,
  updateShowReferredDialog: ignored,
  handleShowReferredDialog: done,
  onHowItWorksPress: done,
  onShareCodePress: done,
  onReferredPlanPress: ignored,
  showYafOptions: done,
  hideYafOptions: ignored,
  showYafDialog: ignored,
  hideYafDialog: ignored,
  setYafBase: done,
};

/** The worker's session. Outside its provider it is empty and its functions do nothing. */
export const ContextManager = createContext<Session>({
  ...initialSession,
  ...noopSessionFunctions,
});

export const useSession = (): Session => useContext(ContextManager);
