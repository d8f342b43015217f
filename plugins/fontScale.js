const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Lets React Native handle a new system font size. Android would otherwise recreate the activity,
 * after which expo-image-picker cannot open the gallery until the app is closed.
 */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    const changes = new Set(activity['android:configChanges']?.split('|'));
    activity['android:configChanges'] = [...changes.add('fontScale')].join('|');
    return mod;
  });
