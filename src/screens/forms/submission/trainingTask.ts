/*
 * Tells trainees from other users by the session's user type.
 */
import { UserTypeId } from '@/model/User';
import { type Session } from '@/services/session';

export const isTrainee = ({ userTypeId }: Pick<Session, 'userTypeId'>): boolean =>
  userTypeId === UserTypeId.TRAINEE;
