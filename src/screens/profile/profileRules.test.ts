/*
 * Tests the pure rules behind several profile screens: metrics, the prompt to update credentials,
 * the document shown on the digital ID, and the update form. Many cases differ only by country,
 * because the CURP and RFC matter in Mexico and are left alone elsewhere. The form's tests start
 * from one stored worker and change single fields, so each failure points to one rule.
 */
import dayjs from 'dayjs';
import { documentValueOf } from './digitalId/documentValue';
import { needsDataUpdate } from './home/credentialRules';
import { metricItemsOf, pagesOf } from './metrics/metricRules';
import {
  cleanValues,
  errorsOf,
  initialValuesOf,
  isCurpEditable,
  scrollTargetOf,
  updateBodyOf,
} from './update/updateRules';

const CURP = 'ROBA940517MDFBLN04';

test('metrics keep their order, skip what is unusable, and come three to a page', () => {
  // `since` and `quest_average_minutes` are not known metrics, the number 0 means no data, and
  // "n/a" is not a number. That leaves 1, 0.857, "0" and "0.5 of 1", whose leading number counts:
  // 100, 86 and 0 fill the first page, 50 goes to the second.
  const items = metricItemsOf({
    since: '2024-01-01',
    quest_submit_complete_rate: 1,
    quest_average_minutes: 41,
    quest_reserve_start_rate: 0.857,
    quest_start_soft_reject_rate: 0,
    quest_start_abort_rate: '0',
    quest_start_before_pickup_window_end_time_rate: 'n/a',
    quest_start_submit_rate: '0.5 of 1',
  });
  expect(pagesOf(items).map((page) => page.map(({ value }) => value))).toEqual([
    ['100', '86', '0'],
    ['50'],
  ]);
});

// The dates are relative to the run, so the cases don't age. A missing date (`undefined`) passes,
// while `null` asks for an update.
test.each([
  ['MX', CURP, new Date().toISOString(), false],
  ['MX', CURP, undefined, false],
  ['MX', CURP, null, true],
  ['MX', CURP, dayjs().subtract(1, 'year').toISOString(), true],
  ['MX', '', new Date().toISOString(), true],
  ['CO', '', null, false],
])('in %s, CURP "%s" updated %s needs an update: %s', (country, curp, updateDate, expected) => {
  expect(needsDataUpdate({ country, curp, updateDate })).toBe(expected);
});

// In Colombia the CURP comes first, then the document number, then the phone's digits as letters
// with 0 as A: 5 7 3 0 9 gives F H D A J. In Mexico an empty CURP shows nothing, even with a
// document number.
test.each([
  ['CO', '', '', 'F H D A J'],
  ['CO', '', '102', '1 0 2'],
  ['CO', 'ab12', '102', 'A B 1 2'],
  ['MX', '', '102', ''],
  [undefined, null, '', ''],
])('in %s, the number "%s" and the document "%s" show "%s"', (country, curp, number, expected) => {
  const shopperDetails = { document: { documentNumber: number } };
  const worker = { country, curp, phone: '+57 (30)-9', shopperDetails };
  expect(documentValueOf(worker)).toBe(expected);
});

describe('the update form', () => {
  const worker = {
    name: 'Inés',
    lastname1: 'Robles',
    lastname2: 'Alba',
    gender: 'FEMALE',
    birthday: '1994-05-17T00:00:00.000Z',
    email: 'ines@example.com',
    curp: CURP,
    shopperDetails: { document: { rfcNumber: 'ROBA940517AB1', selfieId: 'selfie' } },
  };
  const values = initialValuesOf(worker);

  test('sends an untouched profile back as stored, with the RFC only in Mexico', () => {
    const body = {
      name: 'Inés',
      firstSurname: 'Robles',
      secondSurname: 'Alba',
      email: 'ines@example.com',
      birthday: '1994-05-17',
      gender: 'FEMALE',
      curp: CURP,
    };
    // `selfieId` is in neither body, and the stored birthday is cut to its date.
    expect(updateBodyOf(values, false)).toEqual(body);
    expect(updateBodyOf(values, true)).toEqual({
      ...body,
      shopperDetails: { document: { rfcNumber: 'ROBA940517AB1' } },
    });
  });

  // Columns: changes, Mexico or not, fields in error, scroll target. The CURP ending in 5 differs
  // from the valid one only in its last digit. The second surname may be empty, and a gender error
  // alone causes no scrolling.
  test.each([
    [{}, true, [], undefined],
    [{ curp: '', rfc: '' }, false, [], undefined],
    [{ curp: 'ROBA940517MDFBLN05', rfc: '' }, true, ['curp', 'rfc'], 'end'],
    [{ firstSurname: '', email: 'ines' }, true, ['firstSurname', 'email'], 'top'],
    [{ secondSurname: '' }, true, [], undefined],
    [{ gender: '' }, true, ['gender'], undefined],
    [initialValuesOf({ ...worker, birthday: 'null' }), true, ['birthday'], 'end'],
  ])('checks %j (Mexico: %s)', (changes, isMexico, fields, target) => {
    const errors = errorsOf({ ...values, ...changes }, isMexico);
    // Compares the order of the fields too, not just which ones fail.
    expect(Object.keys(errors)).toEqual(fields);
    expect(scrollTargetOf(errors)).toBe(target);
  });

  test('codes typed in lower case are sent in capitals, but only in Mexico', () => {
    const typed = { ...values, curp: CURP.toLowerCase(), rfc: 'roba940517ab1' };
    expect(cleanValues(typed, true)).toEqual(values);
    expect(cleanValues(typed, false)).toEqual(typed);
  });

  // In Mexico a valid stored CURP is locked and any other text, such as "G12345678", can be
  // corrected. Elsewhere that same text is locked, and only the empty one is open.
  test.each([
    [CURP, true, false],
    ['G12345678', true, true],
    ['G12345678', false, false],
    [null, false, true],
  ])('a stored CURP %s (Mexico: %s) is editable: %s', (stored, isMexico, expected) => {
    expect(isCurpEditable(stored, isMexico)).toBe(expected);
  });
});
