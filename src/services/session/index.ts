export { channelOf } from './channels';
export { ContextManager, idleFunctions, initialSession, useSession } from './session';
export { type UserData, userDataOf, workerProperties } from './userData';
export { type SessionProps, withContextManager } from './withContextManager';
export type {
  PushNotice,
  Session,
  SessionError,
  SessionFunctions,
  SessionState,
  StoresView,
  TaskFilters,
} from './session.types';
