/**
 * Re-exports of the services, which many screens import from here. New code imports the defining
 * file instead. So do the services themselves, to avoid import cycles.
 */
export { k } from '@/services/config';
export {
  getAccessToken,
  getOAuthToken,
  getRefreshToken,
  kvstorage,
  removeToken,
  setOAuthToken,
  storage,
} from '@/services/storage/storage';
export { updateQuestInProgressStatus } from '@/services/batch/reports';
export { useKeyboard } from '@/platform/keyboard/useKeyboard';
export { StyleBar, StyleBarBalance, styleBarHeight, styleBarPaddingTop } from '@/theme/header';

export {
  analyticsIdentify,
  analyticsStopTracking,
  analyticsTaxonomies,
  analyticsTrack,
  startAnalytics,
} from '@/services/analytics';
export {
  errorIdentify,
  errorStopTrackingUser,
  errorTrack,
  startErrorReports,
} from '@/services/errors';
export {
  evaluateFlag,
  featureFlags,
  flagsReady,
  splitio,
  validateTreatmentByCountry,
} from '@/services/flags';

export {
  getActiveRouteParams,
  getActiveRouteState,
  goBack,
  goToTop,
  navigate,
  navigateWithParams,
  navigation,
  openFromPage,
  setTopLevelNavigator,
} from '@/services/navigation/navigation';
export { signupNavigationStart } from '@/services/navigation/signupNavigation';

export {
  commaSeparatePrice,
  convertToName,
  convertToPrice,
  dateFormat,
  getDateTimeFromReservation,
  getOrdinalNumber,
  getShortName,
  getSlotTimeString,
  monthNumberToString,
  parseFloatString,
  shortText,
  toCurrency,
  validateBooleanString,
  weekDayNumberToString,
  withTraceId,
} from '@/services/format/formatters';
export {
  isEmailValid,
  isPhoneNumberValid,
  isReferralCodeValid,
  isValidAddress,
  isValidCep,
  isValidCpf,
  isValidCurp,
  isValidName,
  isValidRfc,
  isValidRut,
  isZipcodeValidFromBrazil,
  validateDocumentNumber,
  validatePlateNumber,
  validateSignupInput,
} from '@/services/format/validators';
export {
  convertDate,
  durationHumanize,
  formatDate,
  formatDateTime,
  formatQuestEndTime,
  formatReservationTime,
  formatShiftDate,
  formatShiftTime,
  isBetween,
  isDateValid,
  isEndDateValid,
  isSameDay,
  isShopperOnTime,
  isShopperOutOfTime,
  localizeDate,
  reservationsOverlap,
} from '@/services/format/dates';
export {
  countries,
  getCorrelativeCountry,
  getCountryLocale,
  getCountryMetaData,
  getInvoicingAvailable,
  isMexicoCountry,
} from '@/services/format/countries';
export {
  cleanLetters,
  convertPriceToFloat,
  createModalAlert,
  findAnalyticId,
  formatAmount,
  formatPhoneNumber,
  phoneCodeByCountry,
  phoneLengthByCountry,
  playBeepSound,
  priceWithCurrency,
  redeemInputValues,
  redeemPickerValues,
  removeDash,
  roundAmount,
  selectTransactionDescription,
  selectTransactionTitle,
  selectTransactionType,
} from '@/services/wallet/walletHelpers';
export { setLocale } from '@/locales';
export { getPreviousAnswers, mapAnswers } from '@/services/account/workerFields';
export { StyleFont, createExtendedStyle } from '@/theme/styles';
export {
  CONTENT_SPACING,
  SAFE_AREA_PADDING,
  SCREEN_WIDTH,
  getHeaderHeight,
  getSafeHeaderHeight,
  getStatusBarHeight,
  getTabBarHeight,
  isIphoneProMax,
  isIphoneX,
  screenSize,
} from '@/theme/screenMetrics';

export {
  getFilteredTaskTypes,
  getFormattedDistance,
  getStoresByDistance,
  mapVerticalDistance,
  shortCoordinates,
} from '@/services/location/geo';
export {
  IsGpsMocked,
  SetBgRationale,
  calculateDistance,
  getBGLocationExtras,
  getCurrentLocation,
  getCurrentUserLocation,
  getDefaultLocation,
  getDelta,
  getDistanceFromCurrentLocation,
  getLastMapLocation,
  isEnabledCorrectAddress,
  isValidDistance,
  preparGeoLocationService,
  setLastMapLocation,
} from '@/services/location/location';
export { mayCheckIn } from '@/services/checkin/checkinGate';
export { openBellvoDeepLinkForQuest } from '@/services/quests/clientApp';
export {
  getBatchShifts,
  getDescription,
  getStoreType,
  isChatActive,
  isMerchandising,
} from '@/services/quests/questRules';
export {
  DASTIRO_PICKING_TYPES,
  DELIVERY,
  MIN_TIME_TO_SHOW_HANDLER_NOTIFICATION,
  OH_INVITATIONS_CYCLE_IN_MINS,
  RESERVATION_FLAG,
  SUPERVISOR_FLAG,
  VHX_FLAG,
  WHATSAPP_FLAG,
  debounce,
  defaultQuestsScreenState,
  filterFormattedQuestsByType,
  formatDeliveryTemporal,
  formatPickingAndDeliveryTaskReserved,
  getDisabledQuestText,
  getFormattedQuestBase,
  getInfoUserTask,
  initialQuestsScreenTabs,
  isBatch,
  isPickingOnly,
  onQuestsScreenEventDispatch,
  questIsPickingAndDeliveryLayout,
  showAssignTask,
} from '@/services/quests/questsScreenHelpers';

export { maybeUpdateUserAppInfo } from '@/services/device/appInfo';
export {
  getCheckin,
  getCheckinParams,
  isUserCheckedIn,
  getLastCheckin,
  removeUserCheckedIn,
  setShowCrossCheckin,
  setUserCheckedIn,
  showCrossCheckin,
} from '@/services/checkin/checkin';
export {
  getCheckinId,
  getCheckinInfo,
  isConnectedUser,
  updateUserBusy,
  updateUserStatus,
} from '@/services/checkin/presence';
export {
  requestPermissionOrOpenSettings,
  askMediaImagePermissions,
  isLocationAllowed,
  permission,
  requestCameraPermissions,
} from '@/services/device/permissions';
export { getNotificationsToken, subscribeToPushNotifications } from '@/services/device/push';

export { savePhoto } from '@/services/device/photos';
export {
  Tiksa,
  getNetworkTime,
  getTime,
  syncNetworkTime,
  trustedNow,
} from '@/services/device/time';
export { playSound, startRing } from '@/services/device/sound';

export {
  sendCashierNotification,
  sendDeliveryNotification,
  sendNPSNotification,
  sendPickingStartedNotification,
} from '@/services/quests/customerUpdates';
export {
  getRetryTimeout,
  otpCodeErrorKeys,
  referralErrorFlags,
} from '@/services/account/errorCodes';
export { makeTwilioCall, makeTwilioCallPicking } from '@/services/calls/customerCalls';
export { STAGES_ERP, updateStageInERP } from '@/services/account/stages';
export { onOpenWhatsAppAssistance } from '@/services/account/supportChat';

export {
  extractSections,
  getAnswersForAnalytics,
  getAnswersObj,
  prepareSubmission,
} from '@/services/submission/answers';
export { evaluate } from '@/services/submission/condition';
export { deleteImages } from '@/services/submission/deleteImages';
export {
  getFillRate,
  getFinalOrderDiff,
  getFinalOrderForAnalytics,
  getFinalOrderParams,
} from '@/services/submission/finalOrder';
export { getGalleryMetaInfo, getImageType, getMetaInfo } from '@/services/submission/photoMeta';
export { purgeQuests } from '@/services/submission/purgeQuests';
export { isShopperTaskType, isSoftReject } from '@/services/quests/taskKinds';
export {
  MAX_DISTANCE,
  centralizeFeatureFlags,
  getCancelEnabledFromQuest,
} from '@/services/submission/taskSettings';
export { transformSku } from '@/services/submission/transformSku';
