import { type ComponentType, createElement } from 'react';
import { useSession } from './session';
import { type Session } from './session.types';
import { type UserData, userDataOf } from './userData';

const INJECTED_KEYS = [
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

export type SessionProps = { userData: UserData } & Pick<Session, (typeof INJECTED_KEYS)[number]>;

/** Makes it a type error to declare a session prop with an incompatible type. */
type CompatibleProps<Props> = {
  [Name in keyof Props]: Name extends keyof SessionProps
    ? SessionProps[Name] extends Props[Name]
      ? Props[Name]
      : SessionProps[Name]
    : Props[Name];
};

/** React's own statics, which must not be hoisted onto the wrapper. */
const REACT_STATICS = new Set([
  '$$typeof',
  'type',
  'render',
  'compare',
  'displayName',
  'defaultProps',
]);

/**
 * A higher-order component that injects the session as props, overriding the caller's. Prefer
 * `useSession` when only a field or two are needed.
 */
export function withContextManager<Props extends CompatibleProps<Props>>(
  component: ComponentType<Props>,
): ComponentType<Omit<Props, keyof SessionProps>> {
  function WithSession(props: Omit<Props, keyof SessionProps>) {
    const session = useSession();
    const injected = Object.fromEntries(INJECTED_KEYS.map((name) => [name, session[name]]));
    return createElement(component, {
      ...props,
      userData: userDataOf(session),
      ...injected,
    } as unknown as Props);
  }
  const statics = Object.entries(component).filter(([name]) => !REACT_STATICS.has(name));
  return Object.assign(WithSession, Object.fromEntries(statics), {
    displayName: `withContextManager(${component.displayName ?? component.name})`,
  });
}
