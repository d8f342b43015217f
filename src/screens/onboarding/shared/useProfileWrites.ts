import { useMemo } from 'react';
import { type UserDataUpdate } from '@/model/Onboarding';
import { type UserSettings } from '@/model/User';
import { type ApiResult, postRequest, putRequest } from '@/services/api/clients';
import { k } from '@/services/config';
import { type SavedProfile, useSession } from '@/services/session';

/** A request body under the session's field names. */
export function savedProfileOf(body: UserDataUpdate): SavedProfile {
  // `referralCode` is the friend's code, whereas the session's is the worker's own.
  const { firstSurname, secondSurname, source, toActive: _, referralCode: __, ...same } = body;
  const fields = { ...same, lastname1: firstSurname, lastname2: secondSurname, sourceUser: source };
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null));
}

/**
 * Writes to the worker's record. What the backend accepts is in the session at once, so the next
 * step can build on it even if the profile reload is late or fails. Callers start that reload
 * themselves, with `updateUserData`.
 */
export function useProfileWrites() {
  const { applySavedProfile } = useSession();

  return useMemo(() => {
    async function write(request: Promise<ApiResult>, saved: SavedProfile) {
      const result = await request;
      if (!result.error) applySavedProfile(saved);
      return result;
    }
    return {
      register: (body: UserDataUpdate) =>
        write(postRequest(k.api.ONBOARDING, body), savedProfileOf(body)),
      saveProfile: (body: UserDataUpdate) =>
        write(postRequest(k.api.USER_DATA, body), savedProfileOf(body)),
      saveSettings: (settings: UserSettings) =>
        write(putRequest(k.api.UPDATE_USER_SETTINGS, settings), { settings }),
    };
  }, [applySavedProfile]);
}
