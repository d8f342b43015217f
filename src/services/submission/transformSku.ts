const VARIABLE_WEIGHT = /^(?:24|25|29)\d{11}$/;

/** The EAN check digit: weights 3, 1, 3, 1… from the right. */
function checkDigit(digits: string): number {
  const sum = Array.from(digits)
    .reverse()
    .reduce((total, digit, index) => total + Number(digit) * (index % 2 === 0 ? 3 : 1), 0);
  return (10 - (sum % 10)) % 10;
}

/**
 * Scales encode the weight or price in the barcode. Zeroing it gives every package of a product the
 * same code.
 */
export function transformSku(code: string): string {
  if (!VARIABLE_WEIGHT.test(code)) return code;
  const withoutWeight = `${code.slice(0, 7)}00000`;
  return `${withoutWeight}${checkDigit(withoutWeight)}`;
}
