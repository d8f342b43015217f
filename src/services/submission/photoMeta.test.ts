import { getImageType, getMetaInfo } from './photoMeta';

test('takes the image type from the extension', () => {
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
