/*
 * Runs the validators and the cleaners that prepare typed text for them, comparing the exact
 * message, since '' and null both mean valid in different functions. Documents and plates go
 * through the path that a form needs: clean the typed text first, then validate the cleaned
 * result, which is also what gets sent.
 */
import { strings } from '@/locales';
import * as check from './validators';

/**
 * Kinds 'cpf', 'curp' and 'rut' in lower case get their check digit verified. 'CPF' finds no
 * pattern and passes, while 'RUT' is tested for its shape only, so 12345678-6 is accepted there.
 * For 12345678 the weighted sum is 138, which leaves 6 when divided by 11 and gives check
 * character 5. 111.111.111-11 satisfies both sums and is refused because its digits are all the
 * same.
 */
const documentCases: [kind: string, value: string, message: string][] = [
  ['cpf', '529.982.247-25', ''],
  ['cpf', '529.982.247-26', strings.signupDocumentNumberError],
  ['cpf', '111.111.111-11', strings.signupDocumentNumberError],
  ['cpf', '52998224725', strings.cpfFormatError],
  ['CPF', 'anything', ''],
  ['curp', 'HEGG560427MVZRRL04', ''],
  ['curp', 'HEGG560427MVZRRL05', strings.signupCurpError],
  ['curp', 'HEGG560427XVZRRL08', ''],
  ['curp', 'hegg560427mvzrrl04', strings.signupCurpError],
  ['rut', '12345678-5', ''],
  ['rut', '12345678-6', strings.rutInputSignupFormatError],
  ['rut', '12345670-k', strings.rutInputSignupCharactersError],
  ['rut', '12345670-K', ''],
  ['rut', '', strings.rutInputSignupEmpty],
  ['RUT', '12345678-6', ''],
  ['Permiso_temporal_de_permanencia', 'AB12345', ''],
  ['cc', '0123456', strings.signupDocumentNumberError],
  ['unknown type', '1', ''],
];

test.each(documentCases)('document %s %s', (kind, value, message) => {
  expect(check.validateDocumentNumber(value, kind)).toBe(message);
});

// Case changes only for some kinds: a passport keeps its small letters. '44556677-8' has nine
// characters without its hyphen, so the part after the hyphen is cut; '4455 6677' has eight and
// loses just the space.
test.each([
  ['curp', 'hegg560427mvzrrl04', 'HEGG560427MVZRRL04'],
  ['ine', 'RBLSAN 94051709 m100', 'RBLSAN94051709M100'],
  ['rut', '12.345.670-k', '12345670-K'],
  ['cpf', '52998224725', '529.982.247-25'],
  ['cc', '1.020.345.678', '1020345678'],
  ['cedula_de_identidad', '1-1234-0567', '112340567'],
  ['passport', 'ab 123456', 'ab123456'],
  ['dni', '44556677-8', '44556677'],
  ['dni', '4455 6677', '44556677'],
])('document %s typed as %s is sent as %s', (kind, typed, sent) => {
  expect(check.cleanDocumentNumber(typed, kind)).toBe(sent);
  expect(check.validateDocumentNumber(sent, kind)).toBe('');
});

// Cleaning must not turn a wrong number into a valid one. A RUT typed without its hyphen stays
// without it, and nine DNI digits in a row have no hyphen to cut at.
test.each([
  ['rut', '123456785', strings.rutInputSignupCharactersError],
  ['rut', '12.345.678-6', strings.rutInputSignupFormatError],
  ['cpf', '529982247-26', strings.signupDocumentNumberError],
  ['cc', '1.020', strings.signupDocumentNumberError],
  ['dni', '445566778', strings.signupDocumentNumberError],
  ['unknown type', '1-2', ''],
])('document %s typed as %s: "%s"', (kind, typed, message) => {
  const sent = check.cleanDocumentNumber(typed, kind);
  expect(check.validateDocumentNumber(sent, kind)).toBe(message);
});

test.each([
  ['ana@quorvi.example', ''],
  ['"ana robles"@quorvi.example', ''],
  ['ana@[10.0.0.1]', ''],
  ['ana..robles@quorvi.example', strings.wrongEmail],
  ['ana@quorvi', strings.wrongEmail],
  ['', strings.emptyEmail],
])('e-mail %s', (value, message) => {
  expect(check.isEmailValid(value)).toBe(message);
});

// A null marks a plate that is still refused after cleaning. "MOT" is dropped for a motorcycle in
// CR but stays in a car's 'MOT123'. 'BBCL12-5' is already valid as typed, so its hyphen survives.
// A van follows the car pattern.
test.each([
  ['MX', 'moto', 'AB123', 'AB123'],
  ['MX', 'car', 'AB123', null],
  ['CO', 'van', 'abc-1234', null],
  ['CO', 'moto', 'abc 12', 'ABC12'],
  ['CO', 'car', 'ABC12', null],
  ['CR', 'car', 'BCD-123', 'BCD123'],
  ['CR', 'car', 'MOT-123', 'MOT123'],
  ['CR', 'moto', 'MOT 123456', '123456'],
  ['CR', 'moto', 'mot-123456', '123456'],
  ['CR', 'moto', '123456', '123456'],
  ['CR', 'moto', 'MOT 001AAA', '001AAA'],
  ['CR', 'van', 'CL 561937', 'CL561937'],
  ['CR', 'car', 'BCD-1234', null],
  ['PE', 'moto', 'ABC-1234', 'ABC1234'],
  ['PE', 'car', 'ABC-1234', null],
  ['CL', 'car', 'XAB1234Y', 'XAB1234Y'],
  ['CL', 'car', 'bb-cl-12', 'BBCL12'],
  ['CL', 'car', 'BBCL12-5', 'BBCL12-5'],
  ['CL', 'car', 'BBCL12 ', 'BBCL12'],
  ['CL', 'moto', 'BBC12', 'BBC12'],
  ['CL', 'moto', 'BBBB-1', 'BBBB1'],
  ['CL', 'moto', 'BBBB1-5', 'BBBB1-5'],
  ['CL', 'car', 'BBBB-1', null],
])('in %s a plate of a %s typed as %s is sent as %s', (country, vehicle, typed, expected) => {
  const sent = check.cleanPlateNumber(typed, vehicle, country);
  expect(check.validatePlateNumber(sent, vehicle, country) ? sent : null).toBe(expected);
});

test.each([
  ['Irarrázaval 3400', ''],
  ["O'Higgins 1234", ''],
  ['O’Higgins 1234', ''],
  ['Los Leones 55, piso 2', strings.addressInputSignupCharactersError],
  ['Peru\u0301 55', ''],
  ['Sur', strings.addressInputSignupCharactersError],
])('address %s: "%s"', (address, message) => {
  expect(check.isValidAddress(address)).toBe(message);
});

test('each validator keeps its own return value for valid input', () => {
  expect([check.isValidCep('12345678'), check.isZipcodeValidFromBrazil('12345-678')]).toEqual([
    '',
    '',
  ]);
  // The hyphen is optional for `isValidCep` but required here.
  expect(check.isZipcodeValidFromBrazil('12345678')).toBe(strings.CEPErrorValidation);
  // An empty referral code is valid because the field may be left blank.
  expect([
    check.isReferralCodeValid(''),
    check.isPhoneNumberValid('5512345678'),
    check.isValidRfc('ROLA800101AB1'),
  ]).toEqual([null, null, null]);
  expect(check.isReferralCodeValid('ABC1234')).toBe(strings.signupErrorFriendCodeInvalid);
});
