export { channelOf } from './channels';
export { ContextManager, noopSessionFunctions, initialSession, useSession } from './session';
export { userDataOf, workerProperties } from './userData';
export { type SessionProps, withContextManager } from './withContextManager';
export type {
  InAppNotification,
  LoadedProfile,
  SavedProfile,
  Session,
  SessionError,
  SessionFunctions,
  SessionState,
  TaskFilters,
} from './session.types';
