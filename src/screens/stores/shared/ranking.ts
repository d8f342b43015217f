import { type Wire } from '@/model/wire';
import { getRequestApiClient } from '@/services/api/clients';
import { k } from '@/services/config';

export type UserRanking = Wire<{
  /** A `REWARD_STATUS`. */
  rankTitle: string;
  limitOfBookings: number;
  reserved: number;
  completed: number;
  isBlocked: boolean;
  /** The `LEVEL_STATUS` to announce, if any. */
  levelStatus: string;
  showRankingModal: boolean;
}>;

export const getUserRanking = (phone: string) =>
  getRequestApiClient<UserRanking>(k.api.USER_RANKING + phone);
