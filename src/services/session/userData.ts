import { type Session } from './session.types';

const CONTROL_KEYS = [
  'updateUserData',
  'applySavedProfile',
  'updateBalanceLocally',
  'showingGallery',
  'showGallery',
  'addGeoFence',
  'removeGeoFence',
  'hideGallery',
  'quest',
  'batchedQuests',
  'questsToReturn',
  'questsToStore',
  'schema',
  'schemas',
  'hideCallCustomerModal',
  'hideNavigationOptions',
  'showingNavigationOptions',
  'hideYafOptions',
  'showYafDialog',
  'showingYafOptions',
  'showingCallCustomerModal',
  'galleryImages',
  'clearData',
  'updateError',
  'updateNavMenuVisibility',
  'updateStoresVisibility',
  'updateFilters',
  'userTypeData',
  'socket',
  'channel',
  'joinWebSocketChannel',
  'initBGLocation',
  'stopBGLocation',
  'showCallCustomerModal',
  'showUpdatedPrivacyPolicy',
  'showingUpdatedPrivacyPolicy',
  'isModalLoading',
  'showingYafDialog',
  'hideYafDialog',
  'setYafBase',
  'currentYafValue',
  'updateShowReferredDialog',
  'handleShowReferredDialog',
  'source',
  'socketComms',
] as const satisfies readonly (keyof Session)[];

const controlKeySet: ReadonlySet<string> = new Set(CONTROL_KEYS);

export type UserData = Omit<Session, (typeof CONTROL_KEYS)[number]>;

/** The session without its control fields: the `userData` that screens pass around. */
export function userDataOf(session: Session): UserData {
  return Object.fromEntries(
    Object.entries(session).filter(([key]) => !controlKeySet.has(key)),
  ) as UserData;
}

type WorkerIdentity = Pick<Session, 'userId' | 'country' | 'phone' | 'email' | 'userType'>;

/** The worker's properties for referral analytics events. */
export const workerProperties = ({ userId, country, phone, email, userType }: WorkerIdentity) => ({
  userId,
  country,
  phoneNumber: phone,
  email,
  typeOfUser: userType,
});
