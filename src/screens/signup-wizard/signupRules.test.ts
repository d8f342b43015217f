/*
 * Checks the rules of both signup flows by calling them directly, without screens or requests. The
 * fixtures build on one another by spreading: worker is the ordinary profile, imported is the same
 * one from the CRM, and the tables vary a few fields of these. The first table compares request
 * bodies, while the later tests pick out errors, asked fields, routes and course progress.
 */
import { strings } from '@/locales';
import * as first from './first-flow/firstFlowRules';
import { type SignupProfile } from './profileFields';
import * as second from './second-flow/secondFlowRules';

/**
 * The CURP test relies on 'X1' being no valid CURP, though it passes as the number of an FM3.
 */
const document = { documentType: 'FM3', documentNumber: 'X1', rfcNumber: 'RFC' };
const worker: SignupProfile = {
  name: 'Sara',
  lastname1: 'de la Cruz',
  lastname2: 'Mora',
  email: 'sara@example.com',
  birthday: '1995-04-12',
  gender: 'FEMALE',
  username: 'sara',
  curp: 'C1',
  origin: 'app',
  state: 'Jalisco',
  municipality: 'unknown',
  sourceUser: 'Radio',
  userType: 'PICKER',
  shopperDetails: { academicLevel: 'ninguno', document },
};
/**
 * Only the origin differs from worker, so any difference in a result comes from it.
 */
const imported = { ...worker, origin: 'CRM' };
/**
 * The worker's own data as a body carries it: lastname1 and lastname2 go out as firstSurname and
 * secondSurname.
 */
const personal = {
  name: 'Sara',
  firstSurname: 'de la Cruz',
  secondSurname: 'Mora',
  email: 'sara@example.com',
  birthday: '1995-04-12',
};
/**
 * The bodies for a user type and a vehicle are expected to carry an empty curp, although the
 * worker's is C1.
 */
const withType = { ...personal, gender: 'FEMALE', username: 'sara', userTypeId: 1, curp: '' };
const ids = { frontSideId: 'f', backSideId: 'b', selfieId: 's' };

/**
 * Typed names are expected in the body of an ordinary worker. The imported one keeps the CRM's, so
 * Sara goes out and not Eva, while the typed birthday is used for both.
 */
const typedNames = {
  name: 'Eva',
  firstSurname: 'Paz',
  secondSurname: 'Gil',
  email: 'eva@example.com',
};
/**
 * The rut as it should be sent. The fixture below overrides it with dots and a small k, so the
 * Chilean case also covers the cleaning.
 */
const chilean = { rut: '12345670-K', address: 'Calle 1' };
/**
 * The rut must follow the spread of chilean, since the later key wins. Months count from zero, so
 * new Date(1990, 0, 2) is 2 January and is expected as '1990-01-02'.
 */
const typed = {
  ...typedNames,
  ...chilean,
  rut: '12.345.670-k',
  birthday: new Date(1990, 0, 2),
  documentNumber: '77',
};
/**
 * Only the typed number and the photo ids are expected in the document; the type and RFC stored in
 * the profile are not merged into this body.
 */
const typedDocument = { documentNumber: '77', ...ids };
const place = { state: 'Sonora', municipality: 'Guaymas', source: 'Otro' };
/**
 * The new RFC number is expected in the Mexican bodies only, and in the activation it replaces the
 * stored one while the rest of the document stays.
 */
const placeForm = { ...first.emptyPlaceForm, ...place, rfcNumber: 'NEW' };
const documentsForm = { ...document, academicLevel: 'secundaria' };

// The bodies are built along with the table, before the first test runs, so a rule that throws
// here fails the whole file and not just its row. A key whose value is undefined counts as absent
// for toEqual.
test.each<[string, object, object]>([
  [
    'personal data',
    first.personalBody(typed, worker, false, ids),
    { ...typedNames, birthday: '1990-01-02', shopperDetails: { document: typedDocument } },
  ],
  [
    'personal data of an imported Chilean',
    first.personalBody(typed, imported, true, ids),
    {
      ...personal,
      birthday: '1990-01-02',
      origin: 'CRM',
      state: 'Jalisco',
      municipality: 'unknown',
      source: 'Radio',
      userType: 'PICKER',
      shopperDetails: { academicLevel: 'ninguno', document: typedDocument, ...chilean },
    },
  ],
  [
    'place',
    first.placeBody(placeForm, 'CL'),
    { ...place, referralCode: null, zipCode: null, toActive: false },
  ],
  [
    'place in Mexico',
    first.placeBody(placeForm, 'MX'),
    {
      ...place,
      referralCode: null,
      shopperDetails: { document: { rfcNumber: 'NEW' } },
      toActive: false,
    },
  ],
  [
    'activation of an imported worker',
    first.crmActivationBody(imported, first.placeBody(placeForm, 'MX')),
    {
      ...personal,
      ...place,
      username: 'sara',
      origin: 'CRM',
      userType: 'PICKER',
      toActive: true,
      shopperDetails: { academicLevel: 'ninguno', document: { ...document, rfcNumber: 'NEW' } },
    },
  ],
  [
    'a final type',
    first.userTypeBody(worker, 'SELLER'),
    { ...withType, shopperDetails: {}, userType: 'SELLER', toActive: true },
  ],
  [
    'a type that needs a vehicle',
    first.userTypeBody(worker, 'DELIVERY'),
    { ...withType, shopperDetails: {}, userType: 'DELIVERY', toActive: false },
  ],
  [
    'vehicle',
    first.vehicleBody(worker, { type: 'car' }),
    {
      ...withType,
      shopperDetails: { vehicle: { type: 'car' } },
      userType: 'SHOPPER',
      toActive: true,
    },
  ],
  [
    'an FM3',
    second.documentsBody(documentsForm, worker),
    { ...personal, shopperDetails: { academicLevel: 'secundaria', document } },
  ],
  [
    'a CURP',
    second.documentsBody({ ...documentsForm, documentType: 'CURP' }, worker),
    expect.objectContaining({ curp: 'X1' }) as object,
  ],
  [
    'pictures',
    second.picturesBody(ids, worker),
    { ...personal, curp: 'C1', shopperDetails: { document: { ...document, ...ids } } },
  ],
  [
    'trainee',
    second.traineeBody(worker),
    { ...personal, curp: 'C1', userTypeId: 163, userType: 'SHOPPER', toActive: true },
  ],
  ['promotion', second.promotionBody(worker), { ...personal, userTypeId: 16 }],
])('request body: %s', (_, body, expected) => expect(body).toEqual(expected));

test.each([
  ['an ordinary worker', worker, false, 'name firstSurname email birthday documentNumber'],
  ['an imported Chilean', imported, true, 'birthday rut address documentNumber'],
])('an empty first step of %s', (_, profile, isChile, fields) => {
  // Keeps the names of the fields that have an error, in the order of the result's keys. An
  // imported worker gets no errors for the names and e-mail, which the CRM supplied, but must
  // still enter a birthday.
  const errors = Object.entries(first.personalErrors(first.emptyPersonalForm, profile, isChile));
  expect(errors.flatMap(([field, error]) => (error ? field : [])).join(' ')).toBe(fields);
});

// The imported profile has 'unknown' as its municipality, so its state counts only if the options
// offer cities for it or have not loaded yet. An empty set of options drops 'Jalisco', unless the
// profile names a city such as 'Tala'.
test.each<[string, SignupProfile, Record<string, string[]> | undefined, string]>([
  ['not for an ordinary worker', worker, undefined, ''],
  ['while the options load', imported, undefined, 'Jalisco'],
  ['when the options have its cities', imported, { Jalisco: ['Zapopan'] }, 'Jalisco'],
  ['not when they lack it', imported, {}, ''],
  ['unless the city is known too', { ...imported, municipality: 'Tala' }, {}, 'Jalisco'],
])("the profile's state is taken: %s", (_, profile, states, state) => {
  expect(first.knownPlace(profile, states)).toMatchObject({ state });
});

// The second column changes the CRM's data and the third the typed form. In the last one 'Paz|'
// means that there is no second surname and '|' that there is none at all. The final row types
// 'Paz Gíl': the accent is removed, and the field stays in view because it was edited.
test.each([
  ['nothing', {}, {}, [], 'de la Cruz|Mora'],
  ['a bad e-mail', { email: 'sara' }, {}, ['email'], 'de la Cruz|Mora'],
  [
    'nothing if one field holds both surnames',
    { lastname1: 'Paz Gil', lastname2: '' },
    {},
    [],
    'Paz|Gil',
  ],
  ['nothing if there is only one', { lastname1: 'Paz', lastname2: '' }, {}, [], 'Paz|'],
  ['a missing surname', { lastname1: '', lastname2: '' }, {}, ['lastName'], '|'],
  ['a corrected field, even after a reload', {}, { lastName: 'Paz Gíl' }, ['lastName'], 'Paz|Gil'],
])('an imported worker is asked for %s', (_, crm, edits, fields, surnames) => {
  const form = { ...second.emptyWelcomeForm, ...edits };
  const profile = { ...imported, ...crm };
  const asked = Object.entries(second.askedFields(form, profile));
  expect(asked.flatMap(([field, isAsked]) => (isAsked ? field : []))).toEqual(fields);
  const { firstSurname, secondSurname } = second.welcomeValues(form, profile);
  expect(`${firstSurname}|${secondSurname}`).toBe(surnames);
});

// Both calls use the same number, so only the chosen type can make the difference.
test('a CURP is checked, whereas any FM3 number passes', () => {
  const errorFor = (documentType: string) =>
    second.documentsErrors({ ...documentsForm, documentType }).documentNumber;
  expect([errorFor('CURP'), errorFor('FM3')]).toEqual([strings.signupCurpError, '']);
});

test.each([
  ['CURP', 'HEGG560427MVZRRL04'],
  ['FM3', 'hegg-560427 mvzrrl04'],
])('the typed number of a %s is sent as %s', (documentType, documentNumber) => {
  // The RFC number becomes upper case for either type, whereas hyphen, blank and small letters are
  // cleaned only from a CURP. The cleaned form must then pass documentsErrors, so a new sample has
  // to be a valid CURP and RFC.
  const form = { ...documentsForm, documentType, rfcNumber: 'rola800101ab1' };
  const cleaned = second.cleanDocuments({ ...form, documentNumber: 'hegg-560427 mvzrrl04' });
  expect(cleaned).toMatchObject({ documentNumber, rfcNumber: 'ROLA800101AB1' });
  expect(second.documentsErrors(cleaned)).toMatchObject({ documentNumber: '', rfcNumber: '' });
});

// Only the platform flag decides here: with true the same car leads to SignupInfoStepScreen.
test('on iOS a car leads into the first flow', () => {
  expect(second.routeAfterWelcome('car', false)).toBe('SignupStep2Screen');
});

// The rows lie at the limits of courseProgress. No course gives no stage, the fourth opens the
// in-store training, and a fifth has no stage of its own. Four courses appear twice, because a
// finished training withholds their stage.
test.each([
  [0, false, undefined, false],
  [3, false, 'Training three completed', false],
  [4, false, 'Training four completed', true],
  [4, true, undefined, true],
  [5, false, undefined, true],
])('%i mandatory courses done, training finished: %s', (count, finished, stage, offersInStore) => {
  const done = {
    name: '',
    status: 'completed',
    provider_module_id: 1,
    requirement_type: 'mandatory',
  };
  // The optional course is completed too, so counting it by mistake would show: three mandatory
  // courses would then pass for four and open the in-store training.
  const courses = [
    ...Array.from({ length: count }, () => done),
    { ...done, requirement_type: 'optional' },
  ];
  expect(second.courseProgress(courses, finished)).toMatchObject({ stage, offersInStore });
});
