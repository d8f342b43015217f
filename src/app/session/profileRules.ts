import { strings } from '@/locales';
import { type UserProfile, type UserTypeData } from '@/model/User';
import { type ApiError } from '@/services/api/clients';
import { k } from '@/services/config';
import { formatQuestEndTime } from '@/services/format/dates';
import {
  initialSession,
  type LoadedProfile,
  type SessionError,
  type TaskFilters,
} from '@/services/session';
import { roundAmount } from '@/services/wallet/walletHelpers';

export type TaskType = {
  id: number;
  name: string;
  displayName: string;
  displayTranslations?: Record<string, string> | null;
};

/** A stored filter replaces its type's whole entry, so it can drift from the server's. */
export function taskFiltersOf(
  types: readonly TaskType[],
  country: string | null | undefined,
  storedFilters: TaskFilters,
): TaskFilters {
  const offered = types.map(({ id, name, displayName, displayTranslations }) => {
    const portuguese = country === 'BR' ? displayTranslations?.['pt-br'] : '';
    return [name, { id, key: name, name: portuguese || displayName, switch: true }] as const;
  });
  return { ...k.defaultTaskFilters, ...Object.fromEntries(offered), ...storedFilters };
}

/** The worker's settings, overridden by those of their user type. */
export function userTypeDataOf(
  { meta, userTypeId, userTypeName }: UserProfile,
  userTypes: readonly UserTypeData[],
): UserTypeData {
  const own = meta ? { id: userTypeId, name: userTypeName } : {};
  const userType = userTypes.find(({ id }) => id === userTypeId);
  return { ...own, meta: { ...meta, ...userType?.meta } };
}

/** Maps the API's profile to session fields. */
export function sessionFieldsOf(profile: UserProfile): LoadedProfile {
  const { meta } = profile;
  return {
    status: profile.status,
    userId: profile.userId ?? '',
    userTypeId: profile.userTypeId ?? initialSession.userTypeId,
    userType: profile.userType ?? '',
    country: profile.country ?? '',
    currencySymbol: profile.currencySymbol ?? '',
    balance: roundAmount(Number(profile.balance ?? 0)),
    username: profile.username ?? '',
    phone: profile.phone ?? '',
    email: profile.email ?? '',
    name: profile.name ?? '',
    lastname1: profile.firstSurname ?? '',
    lastname2: profile.secondSurname ?? '',
    profileImageUrl: profile.profileImageUrl ?? '',
    referredBy: profile.referredBy ?? '',
    gender: profile.gender ?? '',
    birthday: profile.birthday ?? '',
    zipCode: profile.zipCode ?? '',
    settings: profile.settings ?? {},
    shopperDetails: profile.shopperDetails ?? initialSession.shopperDetails,
    // The backend sends a missing origin as the string "null".
    origin: profile.origin === 'null' ? 'app' : (profile.origin ?? ''),
    referralCode: profile.referralCode ?? null,
    curp: profile.curp,
    updateDate: profile.updateDate,
    state: profile.state,
    municipality: profile.municipality,
    sourceUser: profile.source,
    ignoreLocation: meta?.ignoreLocation ?? false,
    requireCheckin: meta?.requireCheckin ?? false,
    isReservationsActive: meta?.isReservationsActive ?? false,
    supportOrdersHandler: meta?.supportOrdersHandler ?? false,
    reservationExpirationTime: profile.reservationExpirationTime
      ? formatQuestEndTime(profile.reservationExpirationTime)
      : '',
  };
}

/**
 * Classifies a failed profile request: the account is blocked, the login has expired (only the
 * token endpoint can say so), or the failure is worth retrying.
 */
export function classifyProfileError({
  statusCode,
  raw,
}: ApiError): 'blocked' | 'loggedOut' | 'failed' {
  if (statusCode === 403) return 'blocked';
  const isTokenRefused =
    raw.url === k.api.API_BASE_URL + k.api.API_OAUTH && [400, 401].includes(statusCode);
  return isTokenRefused ? 'loggedOut' : 'failed';
}

/** The login has expired, or the worker has logged in on another phone. */
export const isLoginLost = (error: ApiError): boolean =>
  error.statusCode === 409 || classifyProfileError(error) === 'loggedOut';

export const sessionErrorOf = (error: ApiError, traceId: string): SessionError => ({
  statusCode: error.statusCode,
  statusText: error.statusCode === 409 ? strings.doubleLogin : error.statusText,
  traceId,
  isLoginOver: classifyProfileError(error) === 'loggedOut',
});
