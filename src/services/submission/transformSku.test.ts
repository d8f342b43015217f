/*
 * Checks that variable-weight barcodes lose their weight and get a new check digit, while other
 * codes stay unchanged.
 */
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
