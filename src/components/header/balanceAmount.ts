import { UserTypeId } from '@/model/User';
import { shortText, toCurrency } from '@/services/format/formatters';

const MAX_LENGTH = 7;

/** The amount in the header's balance chip. Trainees see what the training will earn them. */
export function balanceAmount(userTypeId: number, balance: number): string {
  const amount = userTypeId === UserTypeId.TRAINEE ? '200' : String(balance);
  return shortText(toCurrency(amount), MAX_LENGTH);
}
