import { getImageType, getMetaInfo } from './photoMeta';
import { getShortName, isSoftReject, parseFloatString } from './submissionHelpers';
import { transformSku } from './transformSku';

test.each([
  ['2501234567890', '2501234000005'],
  ['2530000999999', '2530000000000'],
  ['250123456789', '250123456789'],
  ['2601234567890', '2601234567890'],
  ['24-LOT-00X-77', '24-LOT-00X-77'],
])('the code %s is looked up as %s', (code, expected) => {
  expect(transformSku(code)).toBe(expected);
});

test.each([
  ['3.5 kg', 3.5],
  ['  -2e2x', -200],
  ['.5', 0.5],
  ['kg 3', null],
  ['', null],
])('parses "%s" as %s', (text, expected) => {
  expect(parseFloatString(text)).toBe(expected);
});

test('submission helpers', () => {
  expect(getShortName('Ana López Ruiz')).toBe('Ana L.');
  expect(getShortName('Ana')).toBe('Ana');
  expect([0, 2, '', '0', null, undefined].map(isSoftReject)).toEqual([
    false,
    true,
    false,
    true,
    false,
    false,
  ]);
  expect(['a.JPG', 'a.b.PNG', 'png'].map(getImageType)).toEqual([
    'image/jpeg',
    'image/png',
    'image/jpeg',
  ]);
});

test('converts a position to EXIF format', () => {
  const coords = { latitude: 19.4326, longitude: -99.1332, accuracy: 12 };
  expect(getMetaInfo({ coords, mocked: true }, 6, 1000)).toEqual({
    latitudeRef: 'N',
    latitude: [
      [19, 1],
      [25, 1],
      [5736, 100],
    ],
    longitudeRef: 'W',
    longitude: [
      [99, 1],
      [7, 1],
      [5952, 100],
    ],
    orientation: 6,
    mocked: '1',
    timestamp: 1000,
    accuracy: 12,
  });
});
