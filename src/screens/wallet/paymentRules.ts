import { type ApiError } from '@/services/api/clients';
import { isUnanswered } from '@/services/quests/refusals';

/** The platform may have paid before it failed or timed out, so another attempt could pay twice. */
export const isPaymentUnconfirmed = (error: ApiError): boolean =>
  isUnanswered(error) || error.statusCode === 408 || error.statusCode >= 500;
