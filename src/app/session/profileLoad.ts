import { strings } from '@/locales';
import { type UserProfile } from '@/model/User';
import { showAlert } from '@/platform/dialogs/alert';
import { attribution } from '@/platform/vendors/attribution';
import { push } from '@/platform/vendors/push';
import { sessionRecorder } from '@/platform/vendors/sessionRecorder';
import { analyticsIdentify } from '@/services/analytics';
import { getResponse } from '@/services/api/clients';
import { getQuestsByUser, getUserType } from '@/services/api/graphqlApi';
import { k } from '@/services/config';
import { maybeUpdateUserAppInfo } from '@/services/device/appInfo';
import { errorIdentify, errorTrack } from '@/services/errors';
import { emitAppEvent } from '@/services/events';
import { splitio } from '@/services/flags';
import { type TaskFilters } from '@/services/session';
import { getAccessToken, storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';
import { QuestsActions } from '@/store/quests';
import { store, storeReady } from '@/store/store';
import {
  classifyProfileError,
  sessionFieldsOf,
  sessionErrorOf,
  taskFiltersOf,
  type TaskType,
  userTypeDataOf,
} from './profileRules';
import { type SessionStore } from './sessionStore';

/** What the load sets going, and needs to be told by whoever puts the session together. */
export type ProfileLoadDeps = {
  clearData: () => Promise<number>;
  startTracking: (phone?: string, userId?: string, skipWhenRunning?: boolean) => Promise<void>;
  installPushHandlers: () => void;
  openSockets: () => void;
  /** The dialogs that a worker's record can call for. */
  showDialogs: (profile: UserProfile) => void;
};

const { USER_ID, USER_PHONE, USER_ENABLE_AUTO_CHECKOUT, USER_TYPE_ID, FILTERS } = k.storageKeys;

const emptyTaskList = () =>
  store.dispatch({ type: QuestsActions.actionTypes.GET_QUESTS_BY_USER, payload: [] });

/** The one operation that fills the session with the record of the worker who is logged in. */
export function createProfileLoad(session: SessionStore, deps: ProfileLoadDeps) {
  let lastStartedId = 0;
  let lastAppliedId = 0;

  async function logOut() {
    await deps.clearData();
    emitAppEvent('logoutUser');
  }

  async function requestProfile(isCurrent: () => boolean): Promise<UserProfile | undefined> {
    const { data, error, traceId } = await getResponse<UserProfile>(k.api.USER_DATA);
    if (!isCurrent()) return undefined;
    if (!error) return data;

    const failure = classifyProfileError(error);
    if (failure === 'blocked') {
      // Two loads may both say so, and the second must not log out whoever has come since.
      const button = { text: 'OK', onPress: () => void (isCurrent() && logOut()) };
      showAlert(strings.errorTitle, strings.accountBlockedMessage, [button]);
    } else if (failure === 'loggedOut' && !session.get().isAppReady) {
      // Nobody could get past the splash with this token, today or tomorrow.
      await logOut();
    } else {
      session.set({ error: sessionErrorOf(error, traceId) });
      errorTrack(new Error('users-me'), { error, traceId });
    }
    return undefined;
  }

  return async function retrieveUserProfile(): Promise<void> {
    if (!session.get().hasInternet) return;
    if (!getAccessToken()) {
      await storeReady;
      session.set({ isAppReady: true });
      return;
    }
    const isLoggedIn = session.captureLogin();
    const loadId = ++lastStartedId;
    // Of two loads at once, the one that was started first knows less.
    const isCurrent = () => isLoggedIn() && loadId >= lastAppliedId;
    // A logout removes the id: the tasks that are still there belong to the worker before.
    if ((await storage.get(USER_ID)) === undefined) emptyTaskList();

    const profile = await requestProfile(isCurrent);
    if (!profile) return;
    const { userId, userTypeId, country } = profile;
    void deps.startTracking(profile.phone ?? '', userId ?? '', false);

    // The worker waits behind the splash: none of these needs another's answer.
    const [types, storedFilters, quests, userTypes] = await Promise.all([
      getResponse<TaskType[]>(k.api.TASK_TYPES),
      readJson<TaskFilters>(FILTERS),
      userId ? getQuestsByUser({ userId }) : null,
      userTypeId ? getUserType(userTypeId) : null,
      storeIdentity(profile),
      storeReady,
    ]);
    if (!isCurrent()) return;
    lastAppliedId = loadId;

    const userTypeData = userTypeDataOf(profile, userTypes?.data ?? []);
    identify(profile, userTypeData.meta?.recordSession === true);
    deps.installPushHandlers();
    session.set({
      ...sessionFieldsOf(profile),
      isAppReady: true,
      numberOfReservedQuests: quests?.data?.length ?? 0,
      taskFilters: taskFiltersOf(types.data ?? [], country, storedFilters ?? {}),
      userTypeData,
    });
    deps.openSockets();
    deps.showDialogs(profile);
    maybeUpdateUserAppInfo(profile.appInfo);
  };
}

/** Written at once, so that a logout meanwhile finds and removes them all. */
const storeIdentity = ({ userId, phone, meta }: UserProfile) =>
  Promise.all([
    storage.set(USER_ID, userId ?? ''),
    storage.set(USER_PHONE, phone ?? ''),
    storage.set(USER_ENABLE_AUTO_CHECKOUT, meta?.enableAutoCheckout ? '1' : '0'),
  ]);

/** Every service around the app knows the worker by the phone number. */
function identify(profile: UserProfile, recordSession: boolean) {
  const phone = profile.phone ?? '';
  const email = profile.email ?? '';
  const fullName = `${profile.name ?? ''} ${profile.firstSurname ?? ''}`;

  push.identify(phone);
  if (profile.userTypeId) push.sendTags({ [USER_TYPE_ID]: String(profile.userTypeId) });
  if (recordSession && !sessionRecorder.isRecording()) sessionRecorder.record();
  errorIdentify(phone, email);
  analyticsIdentify(profile);
  splitio.setIdentity(phone);
  attribution.identify(phone);
  sessionRecorder.identify(phone, {
    email,
    username: phone,
    alias: fullName,
    name: fullName,
    language: strings.language,
    userTypeId: String(profile.userTypeId ?? ''),
    userType: String(profile.userType ?? ''),
  });
}
