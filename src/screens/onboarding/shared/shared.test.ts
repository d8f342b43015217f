/*
 * Checks the pure sign-up helpers: splitting surnames, validating and building the registration
 * request, mapping a saved body to the session's names, and signing course links. Nothing is
 * mocked or rendered. The registration tests share one valid `form` and override single fields in
 * copies, so their order doesn't matter.
 */
import { createHmac } from 'node:crypto';
import { strings } from '@/locales';
import { k } from '@/services/config';
import { signedCourseLink } from './courses';
import { onboardingRequest, registrationErrors, splitSurnames } from './registrationRules';
import { savedProfileOf } from './useProfileWrites';

// Each row has the typed text, the CRM prefill and the expected first and second surname. "Núñez
// Peña" loses its accents without a prefill, but keeps them where the prefill has the same text.
// In the row with "Cruz Mora" and "Peña", the prefilled second surname replaces the typed "Mora".
test.each([
  ['Rojas Mora', undefined, ['Rojas', 'Mora']],
  ['Rojas', undefined, ['Rojas', '']],
  ['Rojas de Mora', undefined, ['Rojas', 'de Mora']],
  ['de la Cruz', undefined, ['de la Cruz', '']],
  ['DE LA CRUZ DEL RÍO', undefined, ['DE LA CRUZ', 'DEL RIO']],
  ['da Silva dos Santos', undefined, ['da Silva', 'dos Santos']],
  ['Delgado Lara', undefined, ['Delgado', 'Lara']],
  ['San Martín López', undefined, ['San Martin', 'Lopez']],
  ['de Santo Domingo de la Cruz', undefined, ['de Santo Domingo', 'de la Cruz']],
  ['Santa López', undefined, ['Santa', 'Lopez']],
  ['Santa de la Cruz', undefined, ['Santa', 'de la Cruz']],
  ['Santana Mora Gil', undefined, ['Santana', 'Mora Gil']],
  ['de ', undefined, ['de', '']],
  ['Núñez Peña', undefined, ['Nunez', 'Pena']],
  ['Núñez Peña', { lastname1: 'Núñez Peña', lastname2: '' }, ['Núñez', 'Peña']],
  ['de la Peña', { lastname1: 'de la Peña', lastname2: 'Gil' }, ['de la Peña', 'Gil']],
  ['Cruz Mora', { lastname1: 'de la Cruz', lastname2: 'Peña' }, ['Cruz', 'Peña']],
  ['Cruz Mora', { lastname1: 'Cruz Mora', lastname2: '' }, ['Cruz', 'Mora']],
])('splits "%s" with the prefill %j', (text, prefilled, surnames) => {
  // `Object.values` follows the order in which `splitSurnames` writes its properties, so first
  // surname must stay before second there.
  expect(Object.values(splitSurnames(text, prefilled))).toEqual(surnames);
});

/**
 * Month 4 is May, as months count from 0. At 23:00 local time, a zone behind UTC is already on 18
 * May in UTC, so a conversion through UTC would fail the birthday test there.
 */
const form = {
  name: 'Sara',
  firstSurname: 'Rojas',
  secondSurname: '',
  email: 'sara@example.com',
  birthday: new Date(1990, 4, 17, 23),
  vehicleType: 'moto',
  referralCode: '',
};

test('a single surname is enough', () => {
  expect(registrationErrors(form).lastName).toBe('');
  expect(registrationErrors({ ...form, firstSurname: '' }).lastName).toBe(strings.emptyLastName1);
});

test('the request has the local birthday, and a referral code only if one was typed', () => {
  const request = onboardingRequest(form, 'app');
  expect(request).toMatchObject({ birthday: '1990-05-17', origin: 'APP', toActive: false });
  expect(request).not.toHaveProperty('referralCode');
});

// Validation and request each convert the code to upper case themselves; the form keeps it as
// typed.
test('a referral code may be typed in lower case', () => {
  const invited = { ...form, referralCode: 'amiga123' };
  expect(registrationErrors(invited).referralCode).toBe('');
  expect(onboardingRequest(invited, 'app').referralCode).toBe('AMIGA123');
});

// `toStrictEqual` also rejects keys that hold undefined, so this proves that the missing
// `secondSurname` is left out rather than passed on as undefined.
test("a saved body takes the session's names and leaves the friend's code out", () => {
  const body = { firstSurname: 'Rojas', source: 'Otro', referralCode: 'AMIGA123', toActive: true };
  expect(savedProfileOf(body)).toStrictEqual({ lastname1: 'Rojas', sourceUser: 'Otro' });
});

// Node's own HMAC serves as an independent check. The literal `g=1` has to agree with
// `k.defaultEduMeTeam`.
test('a course link ends with the HMAC of everything before it', () => {
  const link = `${k.api.EDUME_URL}e/m/42?g=1&e=7`;
  const signature = createHmac('sha256', k.servicesKeys.EDU_ME_SECRET).update(link).digest('hex');
  expect(signedCourseLink(42, 7)).toBe(`${link}&sig=${signature}`);
});
