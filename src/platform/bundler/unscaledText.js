const { createElement } = require('react');
const { default: Text } = require('react-native/Libraries/Text/Text');

/**
 * Takes the place of the toolkit's text on phones, see `metro.config.js`: the layouts have no room
 * for the largest size of the system's settings. Input fields follow the settings.
 */
const UnscaledText = (props) => createElement(Text, { ...props, allowFontScaling: false });
UnscaledText.displayName = 'Text';

module.exports = { __esModule: true, default: UnscaledText };
