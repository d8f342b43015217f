import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';
import { type DeviceInfo } from './deviceInfo.types';

/** "android" or "ios", as the backend names them. */
export const devicePlatform: string = Platform.OS;

export const deviceInfo: DeviceInfo = {
  brand: Device.brand ?? '',
  systemVersion: Device.osVersion ?? '',
  deviceId: async () =>
    Platform.OS === 'android'
      ? Application.getAndroidId()
      : ((await Application.getIosIdForVendorAsync()) ?? ''),
};
