import { type Session } from './session.types';

const controlMembers = [
  'updateUserData',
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

const isControl: ReadonlySet<string> = new Set(controlMembers);

export type UserData = Omit<Session, (typeof controlMembers)[number]>;

/** The session without its control members: what screens hand on as "the worker". */
export function userDataOf(session: Session): UserData {
  return Object.fromEntries(
    Object.entries(session).filter(([member]) => !isControl.has(member)),
  ) as UserData;
}

type Known = Pick<Session, 'userId' | 'country' | 'phone' | 'email' | 'userType'>;

/** Who the worker is, as the events about referrals tell it. */
export const workerProperties = ({ userId, country, phone, email, userType }: Known) => ({
  userId,
  country,
  phoneNumber: phone,
  email,
  typeOfUser: userType,
});
