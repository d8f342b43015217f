import { decodePolyline, encodePolyline } from './polyline';

it('reads and writes the example of the format’s documentation', () => {
  const encoded = '_p~iF~ps|U_ulLnnqC_mqNvxq`@';
  const points = [
    { latitude: 38.5, longitude: -120.2 },
    { latitude: 40.7, longitude: -120.95 },
    { latitude: 43.252, longitude: -126.453 },
  ];
  expect(decodePolyline(encoded)).toEqual(points);
  expect(encodePolyline(points)).toBe(encoded);
});
