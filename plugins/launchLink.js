const { withMainActivity } = require('expo/config-plugins');

const DROP_FOLLOWED_LINK = `\
    // Android opens the app again with the intent that first started it.
    val isFromRecents = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromRecents) intent.data = null
`;

const KEEP_NEW_LINK = `\
  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    // React Native drops a link that arrives before JS runs. getInitialURL then returns it.
    if (intent.data != null) setIntent(intent)
  }

`;

/** Makes `Linking` report each press on a link once, even if Android has closed the app meanwhile. */
module.exports = (config) =>
  withMainActivity(config, (mod) => {
    const insertBefore = (line, code) => {
      const { contents } = mod.modResults;
      if (!contents.includes(line)) throw new Error(`The template's activity has no "${line}"`);
      mod.modResults.contents = contents.replace(line, code + line);
    };
    insertBefore('import android.os.Bundle', 'import android.content.Intent\n');
    insertBefore('  override fun onCreate(', KEEP_NEW_LINK);
    insertBefore('    super.onCreate(null)', DROP_FOLLOWED_LINK);
    return mod;
  });
