import type { Json } from '../http/values';
import { countryOf } from './countries';

export type Profile = {
  userId: string;
  userTypeId: number;
  userTypeName: string;
  userType: string;
  status: 'active' | 'created' | 'blocked' | 'blocked_fraud';
  phone: string;
  email: string;
  username: string;
  name: string;
  firstSurname: string;
  secondSurname: string;
  country: string;
  currencySymbol: string;
  balance: number;
  profileImageUrl: string;
  referredBy: string;
  gender: string;
  birthday: string;
  zipCode: string;
  curp: string;
  updateDate: string;
  state: string;
  municipality: string;
  reservationExpirationTime: string;
  settings: Json;
  shopperDetails: Json;
  origin: string;
  source: string;
  referralCode: string | null;
  hasAcceptedPrivacyPolicies: boolean;
  appInfo: Json | null;
  meta: Json;
};

/** `note` describes the test worker on the `/dev` page. */
export type Worker = { profile: Profile; note: string };

/** The selfie that the backend ships with; all others are uploads. */
export const SAMPLE_SELFIE_ID = 'sample-selfie';

/** One worker for each scenario that end-to-end or manual tests need. */
const testWorkers: (Partial<Profile> & { note: string; national: string; country: string })[] = [
  {
    note: 'active',
    national: '5510000001',
    country: 'MX',
    name: 'Ana',
    firstSurname: 'Robles',
    curp: 'ROBA940517MDFBLN04',
    shopperDetails: { document: { selfieId: SAMPLE_SELFIE_ID }, vehicle: { type: 'motorcycle' } },
  },
  {
    note: 'active, with shifts kept free in Roma',
    national: '5510000002',
    country: 'MX',
    name: 'Diego',
    firstSurname: 'Lara',
    curp: 'LARD940517HDFRMG00',
  },
  { note: 'just signed up', national: '5510000003', country: 'MX', status: 'created' },
  { note: 'blocked', national: '5510000004', country: 'MX', name: 'Bruno', status: 'blocked' },
  {
    note: 'blocked for fraud',
    national: '5510000005',
    country: 'MX',
    name: 'Fabio',
    status: 'blocked_fraud',
  },
  {
    note: 'in the in-store training',
    national: '5510000006',
    country: 'MX',
    name: 'Tania',
    userTypeId: 163,
  },
  {
    note: 'Colombia',
    national: '3010000001',
    country: 'CO',
    name: 'Camila',
    firstSurname: 'Rojas',
  },
  { note: 'Costa Rica', national: '80000001', country: 'CR', name: 'Rita', firstSurname: 'Mora' },
  { note: 'Peru', national: '900000001', country: 'PE', name: 'Pedro', firstSurname: 'Quispe' },
  {
    note: 'Brazil',
    national: '11900000001',
    country: 'BR',
    name: 'Beatriz',
    firstSurname: 'Souza',
  },
  { note: 'Chile', national: '900000002', country: 'CL', name: 'Clara', firstSurname: 'Soto' },
  {
    note: 'without an RFC or a CURP',
    national: '5510000020',
    country: 'MX',
    name: 'Renata',
    firstSurname: 'Vega',
  },
];

export function defaultWorkers(): Worker[] {
  return testWorkers.map(({ note, national, country, ...profile }, index) => ({
    ...newWorker(String(1001 + index), `+${countryOf(country).callingCode}${national}`, country, {
      status: 'active',
      ...(profile.status === 'created' ? {} : completedProfile),
      ...profile,
    }),
    note,
  }));
}

/** A worker who has just signed up. */
export function newWorker(
  userId: string,
  phone: string,
  country: string,
  overrides: Partial<Profile> = {},
): Worker {
  return {
    note: 'new here',
    profile: {
      userId,
      userTypeId: 1,
      userTypeName: overrides.userTypeId === 163 ? 'Trainee' : 'Quorviro',
      userType: '',
      status: 'created',
      phone,
      email: overrides.name ? `${overrides.name.toLowerCase()}@example.com` : '',
      username: '',
      name: '',
      firstSurname: '',
      secondSurname: '',
      country,
      currencySymbol: countryOf(country).currencySymbol,
      balance: 0,
      profileImageUrl: '',
      referredBy: '',
      gender: '',
      birthday: 'null',
      zipCode: '',
      curp: '',
      updateDate: new Date().toISOString(),
      state: '',
      municipality: '',
      reservationExpirationTime: '',
      settings: { shownReferralDialog: true },
      shopperDetails: {},
      origin: 'app',
      source: '',
      referralCode: null,
      hasAcceptedPrivacyPolicies: true,
      appInfo: null,
      meta: {},
      ...overrides,
    },
  };
}

export const completedProfile: Partial<Profile> = {
  userType: 'SHOPPER',
  balance: 1250.5,
  gender: 'FEMALE',
  birthday: '1994-05-17',
  zipCode: '06700',
  state: 'Ciudad de México',
  municipality: 'Cuauhtémoc',
  shopperDetails: { document: { selfieId: '' }, vehicle: { type: 'motorcycle' } },
  meta: {
    enableAutoCheckout: true,
    ignoreLocation: false,
    requireCheckin: false,
    isReservationsActive: true,
    supportOrdersHandler: true,
    supportAutoCheckout: true,
    supportClustering: true,
    recordSession: false,
  },
};
