import { type SessionState } from '@/services/session/session.types';

/** What the steps read of the session. It includes the saves of the earlier steps. */
export type SignupProfile = Pick<
  SessionState,
  | 'name'
  | 'lastname1'
  | 'lastname2'
  | 'email'
  | 'birthday'
  | 'gender'
  | 'username'
  | 'curp'
  | 'country'
  | 'origin'
  | 'state'
  | 'municipality'
  | 'sourceUser'
  | 'userType'
  | 'shopperDetails'
>;

/** The worker was imported with prefilled data. */
export const isFromCrm = ({ origin }: SignupProfile) => origin === 'CRM';

export const namesOf = ({ name, lastname1, lastname2 }: SignupProfile) => ({
  name,
  firstSurname: lastname1,
  secondSurname: lastname2,
});

export const personalDataOf = (profile: SignupProfile) => ({
  ...namesOf(profile),
  email: profile.email,
  birthday: profile.birthday,
});
