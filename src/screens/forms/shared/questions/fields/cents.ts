/*
 * Converts typed or numeric amounts to cents for both currency inputs.
 */
import { parseNumberInput, stripThousands } from './parseNumberInput';

/** Amounts are stored as whole, non-negative cents. */
export function toCents(amount: string | number | undefined, country?: string): number | null {
  const value =
    typeof amount === 'string' ? parseNumberInput(stripThousands(amount, country)) : amount;
  // Two fixed decimals make the digits themselves the cents: 12.5 gives "12.50", then 1250.
  // Dropping non-digits also drops a minus sign.
  return value == null ? null : Number(value.toFixed(2).replace(/\D/g, ''));
}
