const { AndroidConfig, withGradleProperties } = require('expo/config-plugins');

/** Expo's template allows Gradle 512 MB of metaspace, which a release build exceeds. */
module.exports = (config) =>
  withGradleProperties(config, (mod) => {
    mod.modResults = AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      mod.modResults,
      'org.gradle.jvmargs',
      '-Xmx4096m -XX:MaxMetaspaceSize=1536m',
    );
    return mod;
  });
