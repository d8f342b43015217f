/*
 * Checks the helpers for prices, names, dates and distances, and some small functions of
 * neighbouring modules, mostly as tables of input and exact output. Language and stored locale are
 * shared state, so a test that changes one sets it back at its end.
 */
import { setLocale } from '@/locales';
import { type Quest } from '@/model/Quest';
import { getFormattedDistance, shortCoordinates } from '@/services/location/geo';
import { getBatchShifts } from '@/services/quests/questRules';
import { kvstorage } from '@/services/storage/storage';
import { createExtendedStyle } from '@/theme/styles';
import { countries, getCountryMetaData } from './countries';
import * as format from './formatters';

// These calls run while the table is built, before any test body. 1080.3000000000001 has over two
// decimals, so it is rounded and loses its last zero; '1500.50' stays text and keeps it.
test.each([
  [format.toCurrency('1500'), '1,500'],
  [format.toCurrency('1500.50'), '1,500.50'],
  [format.toCurrency(1080.3000000000001), '1,080.3'],
  [format.commaSeparatePrice(1234567.891), '1,234,567.891'],
  [format.convertToPrice('0123'), ''],
  [format.convertToPrice('$1,500'), '1500'],
  [format.convertToName('José-Luis Peña Güell 2'), 'Jose-Luis Pena Guell '],
  [format.convertToName('Jose\u0301 GONÇALVES João'), 'Jose GONCALVES Joao'],
  [format.shortText('abcdef', 4), 'abc...'],
  [format.shortText('abcd', 4), 'abcd'],
  [format.getShortName('Ana López Ruiz'), 'Ana L.'],
  [format.getShortName('Ana'), 'Ana'],
  [getFormattedDistance(0.999), 'a 999.0m'],
  [getFormattedDistance(1), 'a 1.0km'],
  [getFormattedDistance(4.99), 'a 5.0km'],
  [getFormattedDistance(5), 'a >5km'],
])('%s is %s', (actual, expected) => {
  expect(actual).toBe(expected);
});

test('ordinals and dates follow the language', () => {
  // Months count from 0, so 5 is June.
  const june = new Date(2023, 5, 5);
  // A function, so that the strings are read again after each change of language.
  const formatAll = () => [
    ...[1, 12, 22, 113].map(format.getOrdinalNumber),
    format.dateFormat(june),
  ];
  // The Spanish suffix follows the last digit alone: 113 ends in 3, hence "er". English makes an
  // exception for remainders 11 to 13 of 100.
  expect(formatAll()).toEqual(['1er', '12do', '22do', '113er', 'Lunes 5 de junio']);
  setLocale('en');
  expect(formatAll()).toEqual(['1st', '12th', '22nd', '113th', 'Monday 5 of June']);
  setLocale('es-MX');
});

test('the country is the one chosen at login, else the one of the phone', () => {
  expect(getCountryMetaData()).toBe(countries.MX);
  kvstorage.set('QUORVI_LOCALE', 'pt-BR');
  expect(getCountryMetaData()).toBe(countries.BR);
  kvstorage.delete('QUORVI_LOCALE');
});

test('groups a batch by delivery window', () => {
  const member = (externalOrderId: string, hour: number, tag = '') => ({
    tags: [{ name: tag }],
    pickingAndDelivery: {
      externalOrderId,
      deliveryWindowStartTime: `2023-05-02T${hour}:00:00`,
      deliveryWindowEndTime: `2023-05-02T${hour + 2}:00:00`,
    },
  });
  // A and C share the window from 16 to 18 and form one group although B stands between them. B
  // starts just as theirs ends and stays apart.
  const batchedQuests = [member('A', 16), member('B', 18), member('C', 16, 'Pronto')];
  expect(Object.values(getBatchShifts({ batchedQuests } as Quest))).toEqual([
    [
      { expressOrder: false, orderId: 'A' },
      { expressOrder: true, orderId: 'C' },
    ],
    [{ expressOrder: false, orderId: 'B' }],
  ]);
});

test('a map that moved by less than a metre shows the same stores', () => {
  // Both latitudes round to 19.43261 at five decimals.
  const region = { latitude: 19.432612, longitude: -99.1, latitudeDelta: 0.1, longitudeDelta: 0.1 };
  expect(shortCoordinates({ ...region, latitude: 19.432608 })).toBe(shortCoordinates(region));
});

test('lengths in rem become points', () => {
  const { width, margin, color } = createExtendedStyle({ width: '10rem', margin: 4, color: 'red' });
  expect([typeof width, margin, color]).toEqual(['number', 4, 'red']);
});

// Reading stops at the first character that cannot continue the number; without a number at the
// start the result is null, not 0.
test.each([
  ['3.5 kg', 3.5],
  ['  -2e2x', -200],
  ['.5', 0.5],
  ['kg 3', null],
  ['', null],
])('parses "%s" as %s', (text, expected) => {
  expect(format.parseFloatString(text)).toBe(expected);
});
