/*
 * Checks the rules of identityRules and documentRules as plain functions, without rendering or
 * network calls. A small worker profile is turned into validations, and these drive the expected
 * fields, errors, photos and request bodies. One test goes full circle: it builds a save, merges
 * it into the profile and reads the form back from the result. Tables of countries cover the
 * differences between them.
 */
import { deepMerge } from '@/lib/deepMerge';
import { strings } from '@/locales';
import { type ShopperDetails } from '@/model/User';
import { initialSession } from '@/services/session';
import { savedProfileOf } from '../../shared/useProfileWrites';
import { documentErrors, documentsBody, requiredPhotos } from './documentRules';
import {
  duplicateQuery,
  emptyInformation,
  identityStageOf,
  informationBody,
  informationErrors,
  informationFields,
  savedInformation,
  validationsOf,
} from './identityRules';

/**
 * Builds on initialSession, so the other profile fields have their start values. The document has
 * no number, which identityStageOf and savedInformation treat as nothing saved yet.
 */
const worker = (country: string, type: string, hasVaccinationCard = false) => ({
  ...initialSession,
  country,
  shopperDetails: { vehicle: { type }, document: { hasVaccinationCard } },
});

/**
 * Asked for in every country, so the table below lists only what a country or vehicle adds.
 */
const commonFields = ['documentType', 'documentNumber', 'state', 'municipality', 'source'];
const commonPhotos = ['documentFrontPic', 'documentBackPic', 'selfie'];
/**
 * Splitting an empty text gives one empty word, which the filter removes, so a row without extras
 * expects an empty list.
 */
const words = (text: string) => text.split(' ').filter(Boolean);

// prettier-ignore
test.each([
  ['MX', 'none', false, 'rfcNumber academicLevel', ''],
  ['MX', 'car', false, 'rfcNumber plateNumber academicLevel', ''],
  ['BR', 'none', false, 'cep', ''],
  ['BR', 'moto', false, 'plateNumber cep', 'driverLicense propertieCard'],
  ['CL', 'none', false, 'address', ''],
  ['CL', 'car', false, 'address plateNumber', 'driverLicense ensurancePic circulationPermit'],
  ['CO', 'none', false, '', ''],
  ['CO', 'moto', false, 'plateNumber plateType', 'vehiclePicture driverLicense propertieCard ensurancePic'],
  ['CR', 'van', false, 'plateNumber', 'vehiclePicture driverLicense marchamoPic rtv'],
  ['PE', 'none', true, 'vaccinationCard', 'vaccinationCard'],
  ['PE', 'car', true, 'plateNumber vaccinationCard', 'vehiclePicture driverLicense propertieCard ensurancePic vaccinationCard'],
])('%s, vehicle %s, vaccinated %s: fields "%s", photos "%s"', (country, type, card, fields, photos) => {
  const validations = validationsOf(worker(country, type, card));
  const asked = informationFields(validations);
  // toEqual compares the order too, so a row must list its fields as the form shows them.
  expect(asked.filter((field) => !commonFields.includes(field))).toEqual(words(fields));
  // With an empty form the error keys must be exactly the asked fields. A field that is hidden but
  // still checked would block the worker with no way to correct it.
  expect(Object.keys(informationErrors(emptyInformation, validations))).toEqual(asked);
  expect(requiredPhotos(validations)).toEqual([...commonPhotos, ...words(photos)]);
});

// The last two outcomes differ through frontSideId: a car without a plate leads back to
// 'information', unless the front of the document is already saved, which gives 'completed'.
test.each<[ShopperDetails, string]>([
  [initialSession.shopperDetails, 'information'],
  [{ document: { documentNumber: '1' } }, 'documents'],
  [{ document: { documentNumber: '1' }, vehicle: { type: 'none' } }, 'documents'],
  [{ document: { documentNumber: '1' }, vehicle: { type: 'car' } }, 'information'],
  [
    { document: { documentNumber: '1' }, vehicle: { type: 'car', licensePlateNumber: 'A1' } },
    'documents',
  ],
  [{ document: { documentNumber: '1', frontSideId: 'f' }, vehicle: { type: 'car' } }, 'completed'],
])('%j resumes at %s', (details, stage) => expect(identityStageOf(details)).toBe(stage));

const option = (id: string) => ({ id, value: id });
/**
 * Filled in beyond what a single country asks for, so the bodies below also show that answers to
 * unasked fields are left out. The document number has a space and an ampersand, which a query
 * must escape.
 */
const information = {
  ...emptyInformation,
  documentType: option('passport'),
  documentNumber: 'A 1&',
  rfcNumber: 'RFC',
  address: 'Calle 1',
  plateNumber: 'BCDF12',
  plateType: option('odd'),
  vaccinationCard: option('yes'),
  academicLevel: option('primary'),
};
const document = { documentType: 'passport', documentNumber: 'A 1&' };
const vehicle = { type: 'car', licensePlateNumber: 'BCDF12' };

test.each([
  ['CR', { document, vehicle }],
  ['CL', { document, vehicle, address: 'Calle 1' }],
  ['CO', { document, vehicle: { ...vehicle, plateType: 'odd' } }],
  ['MX', { document: { ...document, rfcNumber: 'RFC' }, vehicle, academicLevel: 'primary' }],
  ['PE', { document: { ...document, hasVaccinationCard: true }, vehicle }],
])('the details saved in %s, without a position', (country, details) => {
  const body = informationBody(information, worker(country, 'car'), undefined);
  // toStrictEqual also fails on keys that are present but undefined, so this proves that location
  // and the fields of other countries are absent.
  expect(body.shopperDetails).toStrictEqual(details);
});

test.each(['MX', 'CO', 'CR', 'PE', 'CL', 'BR'])(
  'in %s the form shows what was saved',
  (country) => {
    const choice = { value: 'id', caption: 'text' };
    // The chosen state, city and source each stand second in their list, so byPosition gives them
    // the id '1'.
    const data = {
      vehicle_type: [],
      document_type: [choice],
      academic_level: [choice],
      sources: ['Radio', 'Otro'],
      states: { Lima: [], Cusco: ['Calca', 'Urubamba'] },
    };
    // optionsOf turns the entry's value into the id and its caption into the shown text.
    const chosen = { id: 'id', value: 'text' };
    // Here the choices carry the real texts of the lists, as savedInformation returns the option
    // on offer and not the saved raw value.
    const form = {
      ...information,
      documentType: chosen,
      academicLevel: chosen,
      state: { id: '1', value: 'Cusco' },
      municipality: { id: '1', value: 'Urubamba' },
      source: { id: '1', value: 'Otro' },
      plateType: { id: 'odd', value: strings.oddPlate },
      vaccinationCard: { id: 'no', value: strings.no },
      cep: '11010-000',
    };
    const profile = worker(country, 'car');
    // Stands for a save that succeeded: the body is translated to profile fields and merged over
    // the old profile.
    const saved = deepMerge(profile, savedProfileOf(informationBody(form, profile, undefined)));
    const shown = savedInformation(saved, data);
    const fields = informationFields(validationsOf(profile));
    // Compares only the asked fields, because the others are not all saved and so cannot come
    // back.
    expect(fields.map((field) => shown[field])).toEqual(fields.map((field) => form[field]));
    // A state that is missing from the options must leave the choice open.
    expect(savedInformation({ ...saved, state: 'unknown' }, data).state.value).toBe('');
    const withoutPlate = { shopperDetails: { vehicle: { licensePlateNumber: '' } } };
    // Clearing the plate must hide the plate type too, even though the merged profile may still
    // hold it.
    expect(savedInformation(deepMerge(saved, withoutPlate), data).plateType.value).toBe('');
  },
);

test('only Chile checks the plate for duplicates', () => {
  const query = (country: string) =>
    duplicateQuery(information, validationsOf(worker(country, 'car')));
  // The space becomes %20 and the ampersand %26, so the number cannot split the query into another
  // parameter.
  expect(query('CO')).toBe('documentNumber=A%201%26&documentType=passport&countryCode=CO');
  // The pattern ends with $, so the plate must be the last parameter.
  expect(query('CL')).toMatch(/countryCode=CL&plateNumber=BCDF12$/);
});

test('each side of the document is saved as that side', () => {
  // Three different ids, so that a swap of two sides would show.
  const ids = { documentFrontPic: 'front', documentBackPic: 'back', selfie: 'face' };
  const { shopperDetails } = documentsBody({}, ids, worker('MX', 'none'), undefined);
  expect(shopperDetails?.document).toMatchObject({
    frontSideId: 'front',
    backSideId: 'back',
    selfieId: 'face',
  });
});

test("Chile's expiry dates count only with a vehicle", () => {
  // Months count from zero in Date, so (2999, 0, 2) is 2 January 2999, saved below as
  // '2999-01-02'. One date has passed and the other has not.
  const dates = { documentEndDate: new Date(2020, 0, 1), licenseEndDate: new Date(2999, 0, 2) };
  const [driver, walker] = [worker('CL', 'car'), worker('CL', 'none')];
  const errors = documentErrors(dates, validationsOf(driver));
  expect(errors.documentEndDate).toBe(strings.emptyDocumentEndDate);
  expect(errors.licenseEndDate).toBeUndefined();
  expect(documentErrors(dates, validationsOf(walker)).documentEndDate).toBeUndefined();

  // The form and ids are the same for both workers, so any difference in the result comes from the
  // vehicle.
  const saved = (profile: typeof driver) =>
    documentsBody(dates, { circulationPermit: 'id' }, profile, undefined).shopperDetails?.vehicle;
  expect(saved(driver)).toMatchObject({
    licenseEndDate: '2999-01-02',
    circulationCardImageId: 'id',
    rtvId: '',
  });
  // toEqual rather than toMatchObject, so that a leftover date or photo id would fail the test.
  expect(saved(walker)).toEqual({ type: 'none' });
});
