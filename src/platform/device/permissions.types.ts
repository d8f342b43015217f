export type PermissionKind = 'location' | 'camera' | 'photo' | 'read' | 'media' | 'notifications';

/** "blocked": only the system's settings can change it. Null: the device has no such permission. */
export type PermissionResult = 'granted' | 'denied' | 'blocked' | null;

export type Permissions = {
  check: (kind: PermissionKind) => Promise<PermissionResult>;
  request: (kind: PermissionKind) => Promise<PermissionResult>;
};
