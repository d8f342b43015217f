const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

/** The name under which `index.ts` registers the app, in place of the template's "main". */
const NAME = 'Dovra';

const rename = (config) => {
  const { contents } = config.modResults;
  if (!contents.includes('"main"')) throw new Error('The template names its component otherwise');
  config.modResults.contents = contents.replace('"main"', `"${NAME}"`);
  return config;
};

module.exports = (config) => withAppDelegate(withMainActivity(config, rename), rename);
