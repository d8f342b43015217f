export type PermissionKind = 'location' | 'camera' | 'photo' | 'read' | 'media' | 'notifications';

/** "blocked" can only be changed in the system settings. Null: the OS has no such permission. */
export type PermissionResult = 'granted' | 'denied' | 'blocked' | null;

export type Permissions = {
  check: (kind: PermissionKind) => Promise<PermissionResult>;
  request: (kind: PermissionKind) => Promise<PermissionResult>;
};
