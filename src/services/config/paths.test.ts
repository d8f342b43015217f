import { paths } from './paths';

test.each([
  [paths.VALIDATE_TOKEN('7/../8?x=1'), 'picking-delivery/validate-token/7%2F..%2F8%3Fx%3D1'],
  [paths.GET_EXTERNAL_ORDER('A&B #2'), 'quorvi/external-order?order_id=A%26B%20%232'],
  [
    paths.GET_RESERVATIONS('u 1', 2, '3', true),
    'api/reservations/users/u%201?store_id=2&brand_id=3&now=true',
  ],
])('untrusted input stays in one URL segment or value: %s', (path, expected) => {
  expect(path).toBe(expected);
});
