import { Camera } from 'expo-camera';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import { OneSignal, OSNotificationPermission } from 'react-native-onesignal';
import { type PermissionResult, type PermissionKind, type Permissions } from './permissions.types';

type IosResponse = {
  granted: boolean;
  canAskAgain: boolean;
  /** For the location only. */
  ios?: Location.PermissionDetailsLocationIOS;
};
type IosPermission = { check: () => Promise<IosResponse>; request: () => Promise<IosResponse> };

/** Uses OneSignal, because a second notification library would intercept opened pushes. */
async function checkNotifications(): Promise<IosResponse> {
  const state = await OneSignal.Notifications.permissionNative();
  const { Denied, NotDetermined } = OSNotificationPermission;
  return { granted: state > Denied, canAskAgain: state === NotDetermined };
}

const iosPermissions: Partial<Record<PermissionKind, IosPermission>> = {
  location: {
    check: Location.getForegroundPermissionsAsync,
    request: Location.requestForegroundPermissionsAsync,
  },
  camera: {
    check: Camera.getCameraPermissionsAsync,
    request: Camera.requestCameraPermissionsAsync,
  },
  photo: {
    check: ImagePicker.getMediaLibraryPermissionsAsync,
    request: ImagePicker.requestMediaLibraryPermissionsAsync,
  },
  notifications: {
    check: checkNotifications,
    request: async () => {
      await OneSignal.Notifications.requestPermission(false);
      return checkNotifications();
    },
  },
};

/** Android 13 dropped the storage permissions and added one for notifications. */
const isAndroid13OrLater = Platform.OS === 'android' && Platform.Version >= 33;
const { PERMISSIONS, RESULTS } = PermissionsAndroid;

const androidPermissions: Record<PermissionKind, Permission | 'always'> = {
  location: PERMISSIONS.ACCESS_FINE_LOCATION,
  camera: PERMISSIONS.CAMERA,
  photo: isAndroid13OrLater ? 'always' : PERMISSIONS.WRITE_EXTERNAL_STORAGE,
  read: PERMISSIONS.READ_EXTERNAL_STORAGE,
  // The system's photo picker needs no permission, and Google Play restricts READ_MEDIA_IMAGES.
  media: 'always',
  notifications: isAndroid13OrLater ? PERMISSIONS.POST_NOTIFICATIONS : 'always',
};

/** Android 12 ignores a request for fine location unless it includes coarse location. */
async function requestOnAndroid(permission: Permission) {
  if (permission !== PERMISSIONS.ACCESS_FINE_LOCATION)
    return PermissionsAndroid.request(permission);
  const both = [permission, PERMISSIONS.ACCESS_COARSE_LOCATION];
  return (await PermissionsAndroid.requestMultiple(both))[permission];
}

function fromIosResponse({ granted, canAskAgain, ios }: IosResponse): PermissionResult {
  if (!granted) return canAskAgain ? 'denied' : 'blocked';
  // With "Precise Location" off, a worker in the store seems to be kilometres away from it. Only the
  // settings can switch it on.
  return ios?.accuracy === 'reduced' ? 'blocked' : 'granted';
}

export const permissions: Permissions = {
  check: async (kind) => {
    if (Platform.OS === 'ios') {
      const permission = iosPermissions[kind];
      return permission ? fromIosResponse(await permission.check()) : null;
    }
    const permission = androidPermissions[kind];
    if (permission === 'always') return 'granted';
    return (await PermissionsAndroid.check(permission)) ? 'granted' : 'denied';
  },
  request: async (kind) => {
    if (Platform.OS === 'ios') {
      const permission = iosPermissions[kind];
      return permission ? fromIosResponse(await permission.request()) : null;
    }
    const permission = androidPermissions[kind];
    if (permission === 'always') return 'granted';
    // Even a request without a prompt can pause the activity, which reloads the profile.
    if (await PermissionsAndroid.check(permission)) return 'granted';
    const result = await requestOnAndroid(permission);
    if (result === RESULTS.GRANTED) return 'granted';
    return result === RESULTS.NEVER_ASK_AGAIN ? 'blocked' : 'denied';
  },
};
