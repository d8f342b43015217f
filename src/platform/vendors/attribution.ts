import { Platform } from 'react-native';
import appsFlyer from 'react-native-appsflyer';
import { type Attribution } from './attribution.types';

const ignore = () => {};

export const attribution: Attribution = {
  start: ({ key, iosAppId }) =>
    appsFlyer.initSdk(
      {
        devKey: key,
        isDebug: false,
        onInstallConversionDataListener: true,
        onDeepLinkListener: true,
        // Seconds to wait for the App Tracking Transparency prompt.
        timeToWaitForATTUserAuthorization: 10,
        ...(Platform.OS === 'ios' ? { appId: iosAppId } : {}),
      },
      ignore,
      ignore,
    ),
  identify: (userId) => appsFlyer.setCustomerUserId(userId, ignore),
};
