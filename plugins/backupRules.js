const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * What a backup leaves out is said by the key store's plugin and by the attribution library, too.
 * Android builds no app that does not decide between them; the key store's rules hold.
 */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['tools:replace'] = 'android:fullBackupContent,android:dataExtractionRules';
    return mod;
  });
