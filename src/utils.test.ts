import * as utils from './utils';

/** The hub's public names; renaming one breaks the screens. */
const names = `
  k storage kvstorage getAccessToken getRefreshToken setOAuthToken getOAuthToken removeToken
  analyticsIdentify analyticsTrack analyticsStopTracking analyticsTaxonomies
  errorIdentify errorTrack errorStopTrackingUser
  splitio evaluateFlag featureFlags validateTreatmentByCountry
  savePhoto Tiksa updateQuestInProgressStatus
  setTopLevelNavigator navigate navigateWithParams goBack goToTop getActiveRouteState
  getActiveRouteParams signupNavigationStart
  isEmailValid isPhoneNumberValid isReferralCodeValid isValidAddress isValidCep isValidCurp
  isValidName isValidRfc isValidRut isZipcodeValidFromBrazil validateBooleanString
  validateDocumentNumber validatePlateNumber validateSignupInput commaSeparatePrice convertToName
  convertToPrice toCurrency shortText dateFormat getDateTimeFromReservation getSlotTimeString
  getOrdinalNumber createExtendedStyle
  getFormattedDistance getStoreType getStoresByDistance getBatchShifts getDescription
  getFilteredTaskTypes isChatActive isMerchandising mapVerticalDistance mayCheckIn
  openBellvoDeepLinkForQuest shortCoordinates
  convertDate durationHumanize formatDate formatDateTime formatQuestEndTime formatReservationTime
  formatShiftDate formatShiftTime isBetween isDateValid isEndDateValid isSameDay isShopperOnTime
  isShopperOutOfTime localizeDate reservationsOverlap
  countries getCorrelativeCountry getCountryLocale getCountryMetaData getInvoicingAvailable
  getPreviousAnswers isMexicoCountry mapAnswers setLocale
  getNotificationsToken subscribeToPushNotifications
  permission askMediaImagePermissions requestCameraPermissions
  preparGeoLocationService getBGLocationExtras getCurrentLocation getDefaultLocation
  getDistanceFromCurrentLocation calculateDistance isValidDistance isEnabledCorrectAddress
  setLastMapLocation IsGpsMocked SetBgRationale
  getCheckinId getCheckinInfo getCheckinParams isConnectedUser isUserCheckedIn setUserCheckedIn
  removeUserCheckedIn showCrossCheckin setShowCrossCheckin maybeUpdateUserAppInfo updateUserBusy
  updateUserStatus
  evaluate prepareSubmission purgeQuests getMetaInfo getGalleryMetaInfo getImageType deleteImages
  extractSections getAnswersObj getAnswersForAnalytics getFillRate getFinalOrderDiff
  getFinalOrderParams getFinalOrderForAnalytics getShortName isShopperTaskType isSoftReject
  parseFloatString transformSku centralizeFeatureFlags
  isBatch getFormattedQuestBase formatPickingAndDeliveryTaskReserved formatDeliveryTemporal
  questIsPickingAndDeliveryLayout filterFormattedQuestsByType onQuestsScreenEventDispatch
  showAssignTask getInfoUserTask debounce defaultQuestsScreenState initialQuestsScreenTabs
  DASTIRO_PICKING_TYPES VHX_FLAG WHATSAPP_FLAG SUPERVISOR_FLAG RESERVATION_FLAG MAX_DISTANCE
  MIN_TIME_TO_SHOW_HANDLER_NOTIFICATION OH_INVITATIONS_CYCLE_IN_MINS
  StyleFont sendPickingStartedNotification sendCashierNotification sendDeliveryNotification
  sendNPSNotification getCheckin referralErrorFlags otpCodeErrorKeys STAGES_ERP updateStageInERP
  onOpenWhatsAppAssistance playSound
  StyleBar StyleBarBalance styleBarHeight styleBarPaddingTop
  getRetryTimeout makeTwilioCall makeTwilioCallPicking getNetworkTime
  getHeaderHeight getSafeHeaderHeight getStatusBarHeight getTabBarHeight isIphoneX isIphoneProMax
  SCREEN_WIDTH screenSize SAFE_AREA_PADDING CONTENT_SPACING
`;

test('exports every service by name', () => {
  const offered: object = utils;
  const missing = names.split(/\s+/).filter((name) => name && !(name in offered));
  expect(missing).toEqual([]);
});

test('exports are live bindings', () => {
  expect(utils.navigation).toBeUndefined();
  const navigator = { dispatch: () => {} };
  utils.setTopLevelNavigator(navigator);
  expect(utils.navigation).toBe(navigator);
});
