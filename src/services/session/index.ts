export { channelOf } from './channels';
export { ContextManager, noopSessionFunctions, initialSession, useSession } from './session';
export { type UserData, userDataOf, workerProperties } from './userData';
export { type SessionProps, withContextManager } from './withContextManager';
export type {
  InAppNotification,
  SavedProfile,
  Session,
  SessionError,
  SessionFunctions,
  SessionState,
  StoresView,
  TaskFilters,
} from './session.types';
