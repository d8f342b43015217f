const { AndroidConfig, withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

/**
 * Declares the URL schemes that `Linking.canOpenURL` may query; Android and iOS return false for
 * any other. Also stops OneSignal from opening a push's launch URL, which the app handles itself.
 */
module.exports = function withOtherApps(config, { schemes }) {
  config = withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      application,
      'com.onesignal.suppressLaunchURLs',
      'true',
    );
    const intent = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [{ intent }, ...(manifest.queries ?? [])];
    return mod;
  });
  return withInfoPlist(config, (mod) => {
    mod.modResults.OneSignal_suppress_launch_urls = true;
    mod.modResults.LSApplicationQueriesSchemes = schemes;
    return mod;
  });
};
