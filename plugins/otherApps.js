const { AndroidConfig, withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

/**
 * Lets the app ask whether another app opens a link: both systems answer "no" for schemes that are
 * not named here. And leaves the links of opened pushes to the app, which knows what they mean.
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
