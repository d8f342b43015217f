/*
 * Holds the state that registration works with and creates the workers for trying it out.
 * `createOnboarding` makes the state, and `onboardingWorkers` turns the rows of `testWorkers` into
 * full workers. The two are tied together by the referral codes, which appear in both.
 */
import { countryOf } from '../countries';
import { newWorker, type Profile, type Worker } from '../workers';

export type Onboarding = {
  /** The worker who registered on a device, by device id. */
  registeredDevices: Map<string, string>;
  /** Referral codes that are refused, with the backend's reason. */
  refusedCodes: Map<string, 'not_enough_approved_tasks' | 'max_referrals_reached_for_user'>;
  /** Phone numbers registered for invoicing. */
  invoicing: Set<string>;
};

/**
 * Builds new collections on each call, so separate worlds don't share registrations. The refused
 * codes have to match those given to Nicolás and Luis below; AMIGA123 isn't listed, so it isn't
 * refused here.
 */
export const createOnboarding = (): Onboarding => ({
  registeredDevices: new Map(),
  refusedCodes: new Map([
    ['NUEVO123', 'not_enough_approved_tasks'],
    ['LLENO123', 'max_referrals_reached_for_user'],
  ]),
  invoicing: new Set(),
});

/**
 * An existing, active worker whose code others can enter. `shopperDetails` carries the document or
 * plate that a new sign-up can collide with.
 */
const friend = (name: string, referralCode: string, shopperDetails = {}): Partial<Profile> => ({
  status: 'active',
  userType: 'SHOPPER',
  name,
  firstSurname: 'Vargas',
  birthday: '1991-03-08',
  referralCode,
  shopperDetails,
});

/** The CRM sends "unknown" for whatever it was not told. */
const imported = (name: string, place: Partial<Profile> = {}): Partial<Profile> => ({
  origin: 'CRM',
  name,
  firstSurname: 'de la Torre',
  secondSurname: 'Lima',
  userType: 'PICKER',
  state: 'unknown',
  municipality: 'unknown',
  source: 'unknown',
  ...place,
});

/**
 * Phone numbers are written without the calling code. A row's position decides the worker's id, so
 * add new rows at the end to keep the existing ids.
 */
const testWorkers: [country: string, national: string, note: string, Partial<Profile>][] = [
  ['CO', '3010000101', 'new: onboarding with store choice', {}],
  ['PE', '900000101', 'new: onboarding with store choice', {}],
  ['CR', '80000101', 'new: onboarding without store choice', {}],
  [
    'CO',
    '3010000102',
    'new: imported from the CRM',
    {
      origin: 'CRM',
      name: 'Lucía',
      firstSurname: 'de la Cruz',
      secondSurname: 'Peña',
      email: 'lucia@example.com',
    },
  ],
  [
    'CO',
    '3010000103',
    'refers friends with AMIGA123; has the document 1020304050',
    friend('Marta', 'AMIGA123', { document: { documentType: 'cc', documentNumber: '1020304050' } }),
  ],
  ['CO', '3010000104', 'too few tasks to refer with NUEVO123', friend('Nicolás', 'NUEVO123')],
  [
    'CL',
    '900000102',
    'no referrals left for LLENO123; has the plate BCDF12',
    friend('Luis', 'LLENO123', { vehicle: { type: 'car', licensePlateNumber: 'BCDF12' } }),
  ],
  ['BR', '11900000101', 'new: step-by-step sign-up', {}],
  ['CL', '900000101', 'new: step-by-step sign-up', {}],
  [
    'CL',
    '900000103',
    'new: from the CRM, with a known place',
    imported('Paula', { state: 'Metropolitana', municipality: 'Santiago', source: 'Un amigo' }),
  ],
  ['MX', '5510000101', 'new: from the CRM, with an unknown place', imported('Irene')],
];

/** New workers, and the friends whose codes and documents they can run into. */
export const onboardingWorkers = (): Worker[] =>
  testWorkers.map(([country, national, note, profile], index) => {
    // For Colombia, whose calling code is 57, "3010000101" becomes "+573010000101".
    const phone = `+${countryOf(country).callingCode}${national}`;
    // Ids count up from 2101, so the eleven rows run to 2111. The note is added afterwards because
    // `newWorker` isn't given it.
    return { ...newWorker(String(2101 + index), phone, country, profile), note };
  });
