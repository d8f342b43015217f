import { UserTypeId } from '@/model/User';
import { toCurrency } from '@/services/format/formatters';

const MAX_LENGTH = 7;

/**
 * The amount in the header's balance chip, without decimals if there is no room for them. Trainees see
 * what the training will earn them.
 */
export function balanceAmount(userTypeId: number, balance: number): string {
  if (userTypeId === UserTypeId.TRAINEE) return '200';
  const amount = toCurrency(balance);
  return amount.length > MAX_LENGTH ? toCurrency(Math.trunc(balance)) : amount;
}
