const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * expo-secure-store and AppsFlyer both declare backup rules, and the manifest merger fails on the
 * conflict. This makes expo-secure-store's rules win.
 */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['tools:replace'] = 'android:fullBackupContent,android:dataExtractionRules';
    return mod;
  });
