import { type Coordinates, type Wire } from './wire';

export const UserTypeId = {
  STANDARD: 1,
  /** In in-store training. */
  TRAINEE: 163,
  /** Has finished in-store training. */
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
  acquisitionBonus: boolean;
  /** A `TrainingStatus`, or "Trainings completed". */
  trainingStatus: string;
  trainingStoreId: number | string;
  trainingTaskId: string;
  ignoreOrderHandler: boolean;
  shownReferralDialog: boolean;
}>;

/** The `…Id` fields are ids of uploaded images. */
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
  /** Its fields depend on the vehicle form. */
  vehicle: Wire<{ type: string; licensePlateNumber: string; plateType: string }> &
    Record<string, unknown>;
  academicLevel: string;
  address: string;
  rut: string;
  location: Partial<Coordinates> & Record<string, unknown>;
}>;

/** Feature switches of a user type. */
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
  /** Two-letter ISO code. */
  country: string;
  currencySymbol: string;
  balance: number;
  username: string;
  profileImageUrl: string;
  referredBy: string;
  gender: string;
  birthday: string;
  zipCode: string;
  /** The identity document number in every country, despite the Mexican name. */
  curp: string;
  updateDate: string;
  state: string;
  municipality: string;
  reservationExpirationTime: string;
  settings: UserSettings;
  shopperDetails: ShopperDetails;
  /** "CRM" for workers imported with prefilled data; the string "null" means "app". */
  origin: string;
  source: string;
  referralCode: string;
  hasAcceptedPrivacyPolicies: boolean;
  appInfo: Record<string, unknown>;
  meta: UserTypeMeta;
}>;
