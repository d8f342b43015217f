const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

/**
 * Since Android 15, text views break lines by the outlines of the glyphs, but React Native measures
 * texts by their advance widths. A text that just fits, and starts with a "j" for example, can then
 * wrap into a line that it has no room for, and lose its last word. This restores the old way.
 */
module.exports = (config) =>
  withAndroidStyles(config, (mod) => {
    mod.modResults = AndroidConfig.Styles.assignStylesValue(mod.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    });
    return mod;
  });
