import { Camera } from 'expo-camera';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import { OneSignal, OSNotificationPermission } from 'react-native-onesignal';
import { type PermissionResult, type PermissionKind, type Permissions } from './permissions.types';

type IosAnswer = { granted: boolean; canAskAgain: boolean };
type IosPermission = { check: () => Promise<IosAnswer>; request: () => Promise<IosAnswer> };

/** Asked of the push service: a second library for it would take the opened pushes away. */
async function checkNotifications(): Promise<IosAnswer> {
  const state = await OneSignal.Notifications.permissionNative();
  const { Denied, NotDetermined } = OSNotificationPermission;
  return { granted: state > Denied, canAskAgain: state === NotDetermined };
}

const onIos: Partial<Record<PermissionKind, IosPermission>> = {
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

/** Since Android 13 pictures have a permission of their own, and so have notifications. */
const modern = Platform.OS === 'android' && Platform.Version >= 33;
const { PERMISSIONS, RESULTS } = PermissionsAndroid;

const onAndroid: Record<PermissionKind, Permission | 'always'> = {
  location: PERMISSIONS.ACCESS_FINE_LOCATION,
  camera: PERMISSIONS.CAMERA,
  photo: modern ? 'always' : PERMISSIONS.WRITE_EXTERNAL_STORAGE,
  read: PERMISSIONS.READ_EXTERNAL_STORAGE,
  media: modern ? PERMISSIONS.READ_MEDIA_IMAGES : 'always',
  notifications: modern ? PERMISSIONS.POST_NOTIFICATIONS : 'always',
};

/** Android 12 ignores a wish for the exact position that does not name the rough one too. */
async function ask(permission: Permission) {
  if (permission !== PERMISSIONS.ACCESS_FINE_LOCATION)
    return PermissionsAndroid.request(permission);
  const both = [permission, PERMISSIONS.ACCESS_COARSE_LOCATION];
  return (await PermissionsAndroid.requestMultiple(both))[permission];
}

const iosAnswer = ({ granted, canAskAgain }: IosAnswer): PermissionResult =>
  granted ? 'granted' : canAskAgain ? 'denied' : 'blocked';

export const permissions: Permissions = {
  check: async (kind) => {
    if (Platform.OS === 'ios') {
      const permission = onIos[kind];
      return permission ? iosAnswer(await permission.check()) : null;
    }
    const permission = onAndroid[kind];
    if (permission === 'always') return 'granted';
    return (await PermissionsAndroid.check(permission)) ? 'granted' : 'denied';
  },
  request: async (kind) => {
    if (Platform.OS === 'ios') {
      const permission = onIos[kind];
      return permission ? iosAnswer(await permission.request()) : null;
    }
    const permission = onAndroid[kind];
    if (permission === 'always') return 'granted';
    const answer = await ask(permission);
    if (answer === RESULTS.GRANTED) return 'granted';
    return answer === RESULTS.NEVER_ASK_AGAIN ? 'blocked' : 'denied';
  },
};
