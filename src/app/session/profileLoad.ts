import { deepMerge } from '@/lib/deepMerge';
import { isRecord } from '@/lib/isRecord';
import { strings } from '@/locales';
import { type UserProfile, type UserTypeData } from '@/model/User';
import { showAlert } from '@/platform/dialogs/alert';
import { attribution } from '@/platform/vendors/attribution';
import { push } from '@/platform/vendors/push';
import { sessionRecorder } from '@/platform/vendors/sessionRecorder';
import { analyticsIdentify } from '@/services/analytics';
import { getResponse } from '@/services/api/clients';
import { getQuestsByUser, getUserType } from '@/services/api/graphqlApi';
import { requireValidBody } from '@/services/api/responseChecks';
import { k } from '@/services/config';
import { maybeUpdateUserAppInfo } from '@/services/device/appInfo';
import { errorIdentify, errorTrack, tryEach } from '@/services/errors';
import { emitAppEvent } from '@/services/events';
import { stopBGLocationContext } from '@/services/fences/checkOut';
import { postponeLoginCheck } from '@/services/fences/otherLogin';
import { splitio } from '@/services/flags';
import { type SavedProfile, type TaskFilters } from '@/services/session';
import { getAccessToken, storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';
import { setOwner } from '@/store/perWorker';
import { QuestsActions } from '@/store/quests';
import { store, storeReady } from '@/store/store';
import {
  classifyProfileError,
  isLoginLost,
  sessionFieldsOf,
  sessionErrorOf,
  taskFiltersOf,
  type TaskType,
  userTypeDataOf,
} from './profileRules';
import { type SessionStore } from './sessionStore';

type ProfileLoadDeps = {
  clearData: () => Promise<number>;
  startTracking: (phone?: string, userId?: string, skipWhenRunning?: boolean) => Promise<void>;
  installPushHandlers: () => void;
  openSockets: () => void;
  /** Shows any dialogs that the profile calls for. */
  showDialogs: (profile: UserProfile) => void;
};

const { USER_ID, USER_PHONE, USER_ENABLE_AUTO_CHECKOUT, USER_TYPE_ID, FILTERS, LAST_USER_TYPE } =
  k.storageKeys;

const isProfile = (body: unknown) => isRecord(body) && Object.keys(body).length > 0;

const emptyTaskList = () =>
  store.dispatch({ type: QuestsActions.actionTypes.GET_QUESTS_BY_USER, payload: [] });

/** Loads the logged-in worker's profile into the session. */
export function createProfileLoad(session: SessionStore, deps: ProfileLoadDeps) {
  let lastStartedId = 0;
  let lastAppliedId = 0;
  /** Accepted writes, each with the last load that started before it and so may not reflect it. */
  let saves: { changes: SavedProfile; afterLoadId: number }[] = [];

  function applySavedProfile(changes: SavedProfile) {
    // The response to a write can arrive after a logout.
    if (!session.get().userId) return;
    saves.push({ changes, afterLoadId: lastStartedId });
    session.set((state) => deepMerge(state, changes));
  }

  async function logOut() {
    await deps.clearData();
    emitAppEvent('logoutUser');
  }

  async function requestProfile(
    isCurrent: () => boolean,
    isSilent: boolean,
  ): Promise<UserProfile | undefined> {
    const result = await getResponse<UserProfile>(k.api.USER_DATA);
    const { data, error, traceId } = requireValidBody(result, isProfile);
    if (!isCurrent()) return undefined;
    if (!error) {
      postponeLoginCheck();
      // Tracking starts only without another login.
      if (session.get().isLoggedInElsewhere) session.set({ isLoggedInElsewhere: false });
      return data;
    }

    const failure = classifyProfileError(error);
    if (error.statusCode === 409) {
      session.set({ isLoggedInElsewhere: true });
      // Left running, the geofences would end the check-in of the other phone.
      void stopBGLocationContext();
    }
    if (failure === 'blocked') {
      // Two loads may both show this alert; the second must not log out a newer login.
      const button = { text: 'OK', onPress: () => void (isCurrent() && logOut()) };
      showAlert(strings.errorTitle, strings.accountBlockedMessage, [button]);
    } else if (failure === 'loggedOut' && !session.get().isAppReady) {
      // The token is permanently invalid, so the splash would never go away.
      await logOut();
    } else {
      if (!isSilent || isLoginLost(error)) session.set({ error: sessionErrorOf(error, traceId) });
      errorTrack(new Error('users-me'), { error, traceId });
    }
    return undefined;
  }

  async function retrieveUserProfile({ isSilent = false } = {}): Promise<void> {
    if (!session.get().hasInternet) return;
    if (!getAccessToken()) {
      await storeReady;
      session.set({ isAppReady: true });
      return;
    }
    const isLoggedIn = session.captureLogin();
    const loadId = ++lastStartedId;
    // With concurrent loads, the older one must not overwrite the newer.
    const isCurrent = () => isLoggedIn() && loadId >= lastAppliedId;
    // Logout removes the id, so any stored tasks belong to the previous worker.
    if ((await storage.get(USER_ID)) === undefined) emptyTaskList();

    const profile = await requestProfile(isCurrent, isSilent);
    if (!profile) return;
    const { userId, userTypeId, country } = profile;
    // After a login the screens are open already, so this cannot wait for the requests below.
    if (userId) store.dispatch(setOwner(String(userId)));
    void deps.startTracking(profile.phone ?? '', userId ?? '', false);

    // In parallel: they are independent, and the splash is still showing.
    const [types, quests, userTypes, lastType] = await Promise.all([
      getResponse<TaskType[]>(k.api.TASK_TYPES),
      userId ? getQuestsByUser({ userId }) : null,
      userTypeId ? getUserType(userTypeId) : null,
      readJson<UserTypeData>(LAST_USER_TYPE),
      storeIdentity(profile),
      storeReady,
    ]);
    // The worker may have changed them during the requests.
    const storedFilters = await readJson<TaskFilters>(FILTERS);
    if (!isCurrent()) return;
    lastAppliedId = loadId;
    saves = saves.filter(({ afterLoadId }) => afterLoadId >= loadId);

    const taskTypes = Array.isArray(types.data) ? types.data.filter(isRecord) : [];
    const userTypeData = userTypeDataOf(profile, userTypes?.data ?? [lastType ?? {}]);
    const { operationMode } = userTypeData.meta ?? {};
    // Stands in for the worker's type if the next request for it fails.
    void storage.set(LAST_USER_TYPE, JSON.stringify({ id: userTypeId, meta: { operationMode } }));
    identify(profile, userTypeData.meta?.recordSession === true);
    tryEach([deps.installPushHandlers]);
    session.set({
      ...saves.reduce((all, { changes }) => deepMerge(all, changes), sessionFieldsOf(profile)),
      isAppReady: true,
      numberOfReservedQuests: quests?.data?.length ?? 0,
      taskFilters: taskFiltersOf(taskTypes, country, storedFilters ?? {}),
      userTypeData,
    });
    deps.openSockets();
    deps.showDialogs(profile);
    maybeUpdateUserAppInfo(profile.appInfo);
  }

  return { retrieveUserProfile, applySavedProfile };
}

/** Written together, so that a concurrent logout removes them all. */
const storeIdentity = ({ userId, phone, meta }: UserProfile) =>
  Promise.all([
    storage.set(USER_ID, userId ?? ''),
    storage.set(USER_PHONE, phone ?? ''),
    storage.set(USER_ENABLE_AUTO_CHECKOUT, meta?.enableAutoCheckout ? '1' : '0'),
  ]);

/** All third-party services identify the worker by phone number. */
function identify(profile: UserProfile, recordSession: boolean) {
  const phone = profile.phone ?? '';
  const email = profile.email ?? '';
  const fullName = `${profile.name ?? ''} ${profile.firstSurname ?? ''}`;

  tryEach([
    () => push.identify(phone),
    () => profile.userTypeId && push.sendTags({ [USER_TYPE_ID]: String(profile.userTypeId) }),
    () => recordSession && !sessionRecorder.isRecording() && sessionRecorder.record(),
    () => errorIdentify(phone, email),
    () => analyticsIdentify(profile),
    () => splitio.setIdentity(phone),
    () => attribution.identify(phone),
    () =>
      sessionRecorder.identify(phone, {
        email,
        username: phone,
        alias: fullName,
        name: fullName,
        language: strings.language,
        userTypeId: String(profile.userTypeId ?? ''),
        userType: String(profile.userType ?? ''),
      }),
  ]);
}
