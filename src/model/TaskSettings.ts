import { type Wire } from './wire';

export type ReattemptSettings = Wire<{ attemptsPerDay: number; daysToAttempt: number }>;

export type GeofenceSettings = Wire<{
  isEnabled: boolean;
  radius: number;
  nearGeofenceRadius: number;
  maxCorrectAddress: number;
  allowFarFromDestinationTo: string | string[];
}>;

/** Customer contact settings. Chat and picking read more fields than are listed here. */
export type CesSettings = Wire<{
  chatActive: boolean;
  disableChatPicking: boolean;
  stockoutActive: boolean;
  slotTime: unknown;
  timeoutValue: number;
}> &
  Record<string, unknown>;

export type AuditRules = Wire<{ fillRate: number }> & Record<string, unknown>;

/** A task's effective settings, resolved from its task, store and brand levels. */
export type QuestFeatureFlags = {
  requireCheckin: boolean;
  requireCheckinTo: string | string[];
  requireCheckout: boolean;
  /** Kilometres. */
  checkinDistance: number;
  ordersHandler: boolean;
  ordersHandlerSummary: boolean;
  requireGeofence: boolean;
  isSummaryEnabled: boolean;
  maxTimeToReturn: number | null;
  vtex: boolean;
  allowAddProducts: boolean;
  whatsappUpdates: boolean;
  npsURL: string;
  reattemptSettings: ReattemptSettings | false;
  ignoreDropOffValidation: boolean;
  auditRules: AuditRules | false;
  maxSoftReject: number;
  anyCashier: boolean;
  splitHybrid: boolean;
  geofenceSettings: GeofenceSettings | false;
  multiEan: boolean;
  pinAtCashierSettings: Record<string, unknown> | false;
  cesSettings: CesSettings | false;
  deliveryTimeLimit: number | null;
  orderInjectionPickingSplit: boolean;
  allowWarnings: boolean;
  ordersHandlerFallback: boolean;
  cancelEnabled: boolean;
};

/** One level of settings as the backend sends it; a missing key means "not set". */
export type SettingsLevel = Wire<
  QuestFeatureFlags & {
    forceAssignments: boolean;
    /** Metres. */
    dropOffValidationDistance: number;
    enableAutoCheckout: boolean;
    hideConnectButton: boolean;
  }
>;

/** Settings by level. The task lists replace `brand` with the resolved settings. */
export type QuestMeta = Wire<{
  task: SettingsLevel;
  store: SettingsLevel;
  brand: SettingsLevel;
  retailer: SettingsLevel;
}>;

/** A task's `meta` once resolved. */
export type ResolvedMeta = {
  store: SettingsLevel | null | undefined;
  task: SettingsLevel | null | undefined;
  brand: QuestFeatureFlags;
};
