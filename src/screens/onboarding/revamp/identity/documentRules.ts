/*
 * Decides which photos and expiry dates a worker must give, checks them, and builds the body that
 * saves them. The photos follow from the country, the vehicle and the vaccination card, all read
 * from Validations. requiredPhotos feeds both the error check and the upload loop of
 * useIdentityCheck, so what is checked and what is uploaded cannot drift apart. The upload yields
 * file ids by photo key, and documentsBody merges these into the details that the profile already
 * has.
 */
import { strings, type TextKey } from '@/locales';
import { type UserDataUpdate } from '@/model/Onboarding';
import { type ImageAnswer } from '@/model/Photo';
import { type Country } from '@/platform/settings.types';
import { forCountry } from '@/services/format/countries';
import { isEndDateValid } from '@/services/format/dates';
import { type DeviceLocation } from '@/services/location/location';
import { calendarDate } from '../../shared/registrationRules';
import { type Profile, profileFields, type Validations, validationsOf } from './identityRules';

/** The misspelt names match the backend's fields. */
export type PhotoKey =
  | 'documentFrontPic'
  | 'documentBackPic'
  | 'selfie'
  | 'vehiclePicture'
  | 'driverLicense'
  | 'propertieCard'
  | 'ensurancePic'
  | 'circulationPermit'
  | 'vaccinationCard'
  | 'rtv'
  | 'marchamoPic';

export type DateKey = 'documentEndDate' | 'licenseEndDate';

/**
 * A photo may be absent or null; null is what withoutVehiclePhotos writes over a photo that no
 * longer applies.
 */
type Photos = Partial<Record<PhotoKey, ImageAnswer | null>>;

export type DocumentUpload = Photos & Partial<Record<DateKey, Date>>;

export type FileIds = Partial<Record<PhotoKey, string>>;

/**
 * The order within a list is also the upload order. Mexico asks for no vehicle photo, even with a
 * car.
 */
const vehiclePhotos: Record<Country, PhotoKey[]> = {
  MX: [],
  BR: ['driverLicense', 'propertieCard'],
  CL: ['driverLicense', 'ensurancePic', 'circulationPermit'],
  CO: ['vehiclePicture', 'driverLicense', 'propertieCard', 'ensurancePic'],
  CR: ['vehiclePicture', 'driverLicense', 'marchamoPic', 'rtv'],
  PE: ['vehiclePicture', 'driverLicense', 'propertieCard', 'ensurancePic'],
};

/**
 * Covers the keys of every country and not just the worker's, so no vehicle photo survives a
 * reset. A key listed by several countries ends up here once.
 */
const noVehiclePhotos: Photos = Object.fromEntries(
  Object.values(vehiclePhotos).flatMap((keys) => keys.map((key) => [key, null])),
);

/** Another vehicle has other papers. */
export const withoutVehiclePhotos = (form: DocumentUpload): DocumentUpload => ({
  ...form,
  ...noVehiclePhotos,
});

/**
 * Drops null photos and the expiry dates, as a Date has no 'local' property. What is left is what
 * the draft stores.
 */
export const photosIn = (form: DocumentUpload): Record<string, ImageAnswer> =>
  Object.fromEntries(
    Object.entries(form).flatMap(([key, answer]) =>
      answer && 'local' in answer ? [[key, answer]] : [],
    ),
  );

/** The photos that a worker is asked for, in upload order. */
export const requiredPhotos = ({
  country,
  hasCar,
  hasVaccinationCard,
}: Validations): PhotoKey[] => [
  'documentFrontPic',
  'documentBackPic',
  'selfie',
  ...(hasCar ? (forCountry(vehiclePhotos, country) ?? []) : []),
  ...(country === 'PE' && hasVaccinationCard ? (['vaccinationCard'] as const) : []),
];

/** Without a vehicle, Chile shows the document's date but neither requires nor sends it. */
export function shownDates({ country, hasCar }: Validations): DateKey[] {
  // Outside Chile there are no dates, so documentErrors has none to check there.
  if (country !== 'CL') return [];
  return hasCar ? ['documentEndDate', 'licenseEndDate'] : ['documentEndDate'];
}

/**
 * Photos without an entry here get the general emptyDocumentError text.
 */
const missingPhotoTexts: Partial<Record<PhotoKey, TextKey>> = {
  documentFrontPic: 'emptyDocumentFrontPicture',
  documentBackPic: 'emptyDocumentBackPicture',
  selfie: 'emptySelfiePicture',
};

/**
 * Holds keys for failing items only, unlike informationErrors, which keeps a key for each asked
 * field.
 */
export function documentErrors(form: DocumentUpload, validations: Validations) {
  const errors: Partial<Record<PhotoKey | DateKey, string>> = {};
  for (const key of requiredPhotos(validations)) {
    if (!form[key]) errors[key] = strings[missingPhotoTexts[key] ?? 'emptyDocumentError'];
  }
  // The vehicle is tested here as well, because shownDates still returns the document's date for a
  // Chilean without one.
  for (const key of validations.hasCar ? shownDates(validations) : []) {
    // A date must be present and also pass isEndDateValid: 1 January 2020 gives an error, while 2
    // January 2999 gives none.
    if (!form[key] || !isEndDateValid(form[key])) errors[key] = strings.emptyDocumentEndDate;
  }
  return errors;
}

export function documentsBody(
  form: DocumentUpload,
  ids: FileIds,
  profile: Profile,
  location: DeviceLocation | undefined,
): UserDataUpdate {
  // Read from the profile, so the body follows the saved vehicle and card.
  const { hasCar, hasVaccinationCard } = validationsOf(profile);
  const { shopperDetails } = profile;
  const id = (key: PhotoKey) => ids[key] ?? '';
  // The existing document and vehicle are spread first, so the number, type and plate from the
  // information stage stay in the body. With a vehicle, every vehicle field is written, including
  // those that the country does not ask for: a Chilean driver's body also has rtvId, filled with
  // the fallback of id.
  return {
    ...profileFields(profile),
    shopperDetails: {
      ...shopperDetails,
      document: {
        ...shopperDetails.document,
        frontSideId: id('documentFrontPic'),
        backSideId: id('documentBackPic'),
        selfieId: id('selfie'),
        ...(hasVaccinationCard && { vaccinationCardId: id('vaccinationCard') }),
      },
      vehicle: {
        ...shopperDetails.vehicle,
        ...(hasCar && {
          vehiclePictureId: id('vehiclePicture'),
          driverLicenseId: id('driverLicense'),
          propertieCardId: id('propertieCard'),
          ensurancePicId: id('ensurancePic'),
          circulationCardImageId: id('circulationPermit'),
          marchamoPicId: id('marchamoPic'),
          rtvId: id('rtv'),
          documentEndDate: calendarDate(form.documentEndDate),
          licenseEndDate: calendarDate(form.licenseEndDate),
          propertieCardEndDate: '',
        }),
      },
      ...(location && { location }),
    },
  };
}
