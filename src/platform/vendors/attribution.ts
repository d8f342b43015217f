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
        // Seconds that the worker has to answer whether the app may follow him.
        timeToWaitForATTUserAuthorization: 10,
        ...(Platform.OS === 'ios' ? { appId: iosAppId } : {}),
      },
      ignore,
      ignore,
    ),
  identify: (userId) => appsFlyer.setCustomerUserId(userId, ignore),
};
