import { UserTypeId } from '@/model/User';
import { commaSeparatePrice, toCurrency } from '@/services/format/formatters';
import { font } from '@/theme/font';

/**
 * The amount in the header's balance chip. With a thousands separator it always has decimals: "R$ 1,234"
 * reads as one real in Brazil. Trainees see what the training will earn them.
 */
export function balanceAmount(userTypeId: number, balance: number): string {
  if (userTypeId === UserTypeId.TRAINEE) return '200';
  return Math.abs(balance) < 1000 ? toCurrency(balance) : commaSeparatePrice(balance.toFixed(2));
}

/** Longer amounts are smaller, so that the chip leaves room for the title. */
export function balanceFontSize({ length }: string): number {
  if (length <= 7) return font.size.x16;
  if (length === 8) return font.size.x14;
  return length <= 10 ? font.size.x12 : font.size.x10;
}
