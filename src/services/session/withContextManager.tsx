import { type ComponentType, createElement } from 'react';
import { useSession } from './session';
import { type Session } from './session.types';
import { type UserData, userDataOf } from './userData';

const handedOn = [
  'showGallery',
  'updateUserData',
  'updateBalanceLocally',
  'updateNavMenuVisibility',
  'clearData',
  'updateError',
  'error',
  'isNavMenuVisible',
  'updateStoresVisibility',
  'updateFilters',
  'showStoresAs',
  'hasInternet',
  'userTypeData',
  'socket',
  'channel',
  'joinWebSocketChannel',
  'initBGLocation',
  'stopBGLocation',
  'addGeoFence',
  'removeGeoFence',
  'showCallCustomerModal',
  'showUpdatedPrivacyPolicy',
  'updateShowReferredDialog',
  'handleShowReferredDialog',
  'socketComms',
] as const satisfies readonly (keyof Session)[];

export type SessionProps = { userData: UserData } & Pick<Session, (typeof handedOn)[number]>;

/** Refuses a component that wants another type of a member than the session has. */
type Fitting<Props> = {
  [Name in keyof Props]: Name extends keyof SessionProps
    ? SessionProps[Name] extends Props[Name]
      ? Props[Name]
      : SessionProps[Name]
    : Props[Name];
};

/** What React itself reads of a component, and so must not be carried over to another one. */
const ofReact = new Set(['$$typeof', 'type', 'render', 'compare', 'displayName', 'defaultProps']);

/**
 * Gives a component the session as properties; they win over those of its caller. Where only a
 * member or two are needed, `useSession` reads better.
 */
export function withContextManager<Props extends Fitting<Props>>(
  component: ComponentType<Props>,
): ComponentType<Omit<Props, keyof SessionProps>> {
  function WithSession(props: Omit<Props, keyof SessionProps>) {
    const session = useSession();
    const given = Object.fromEntries(handedOn.map((name) => [name, session[name]]));
    return createElement(component, {
      ...props,
      userData: userDataOf(session),
      ...given,
    } as unknown as Props);
  }
  const statics = Object.entries(component).filter(([name]) => !ofReact.has(name));
  return Object.assign(WithSession, Object.fromEntries(statics), {
    displayName: `withContextManager(${component.displayName ?? component.name})`,
  });
}
