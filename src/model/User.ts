import { type Coordinates, type Wire } from './wire';

export const UserTypeId = {
  STANDARD: 1,
  /** In the training at a store. */
  TRAINEE: 163,
  /** Has finished the training at a store. */
  TRAINED_HELPER: 16,
} as const;

export const TrainingStatus = {
  SELECT_STORE: 'SELECT_STORE',
  GO_TO_STORE: 'GO_TO_STORE',
  START_TRAINING: 'START_TRAINING',
  IN_STORE: 'IN_STORE',
  SUBMITTED_TASK: 'SUBMITTED_TASK',
  FINISHED: 'FINISHED',
} as const;

export type UserSettings = Wire<{
  storeId: number;
  brandId: number;
  acquisitionBonus: number;
  /** A `TrainingStatus`, or "Trainings completed". */
  trainingStatus: string;
  trainingStoreId: number | string;
  trainingTaskId: string;
  ignoreOrderHandler: boolean;
  shownReferralDialog: boolean;
}>;

/** Pictures are ids of uploaded files. */
export type ShopperDocument = Wire<{
  documentType: string;
  documentNumber: string;
  rfcNumber: string;
  hasVaccinationCard: boolean;
  frontSideId: string;
  backSideId: string;
  selfieId: string;
  vaccinationCardId: string;
}>;

export type ShopperDetails = Wire<{
  document: ShopperDocument;
  /** Its members follow the vehicle form. */
  vehicle: Wire<{ type: string; licensePlateNumber: string; plateType: string }> &
    Record<string, unknown>;
  academicLevel: string;
  address: string;
  rut: string;
  location: Partial<Coordinates> & Record<string, unknown>;
}>;

/** Switches of a worker's user type. */
export type UserTypeMeta = Wire<{
  enableAutoCheckout: boolean;
  ignoreLocation: boolean;
  isReservationsActive: boolean;
  ordersHandler: boolean;
  recordSession: boolean;
  requireCheckin: boolean;
  requireCheckout: boolean;
  supportAutoCheckout: boolean;
  supportClustering: boolean;
  supportOrdersHandler: boolean;
}> &
  Record<string, unknown>;

export type UserTypeData = Wire<{ id: number; name: string; meta: UserTypeMeta }>;

/** The worker's own record. */
export type UserProfile = Wire<{
  userId: string;
  userTypeId: number;
  userTypeName: string;
  userType: string;
  status: string;
  phone: string;
  email: string;
  name: string;
  firstSurname: string;
  secondSurname: string;
  /** Two letters. */
  country: string;
  currencySymbol: string;
  balance: number;
  username: string;
  profileImageUrl: string;
  referredBy: string;
  gender: string;
  birthday: string;
  zipCode: string;
  /** The number of the identity document; the Mexican CURP gave it its name. */
  curp: string;
  updateDate: string;
  state: string;
  municipality: string;
  reservationExpirationTime: string;
  settings: UserSettings;
  shopperDetails: ShopperDetails;
  /** "CRM" for workers whose data arrive filled in; the text "null" stands for "app". */
  origin: string;
  source: string;
  referralCode: string;
  hasAcceptedPrivacyPolicies: boolean;
  appInfo: Record<string, unknown>;
  meta: UserTypeMeta;
}>;
