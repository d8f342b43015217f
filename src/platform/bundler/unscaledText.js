const { createElement } = require('react');
const { default: Text } = require('react-native/Libraries/Text/Text');

/**
 * Replaces React Native's Text on phones (see `metro.config.js`) to turn font scaling off: the
 * layouts do not fit the largest system font size. TextInput still scales.
 */
const UnscaledText = (props) => createElement(Text, { ...props, allowFontScaling: false });
UnscaledText.displayName = 'Text';

module.exports = { __esModule: true, default: UnscaledText };
