/* eslint-disable @typescript-eslint/no-require-imports -- the bundler finds fonts by literal requires */
import { type CountryFlag as CountryFlagType, flagText } from './countryFlag.types';
import { injectCss } from './injectCss.web';

// Many computers have no flags among their signs. The browser fetches this file with the first flag.
const file = String(require('../../../resources/fonts/Flags.woff2'));
injectCss(`@font-face { font-family: 'Flags'; src: url('${file}') format('woff2');
  unicode-range: U+1F1E6-1F1FF; }`);

export const CountryFlag: CountryFlagType = ({ cca2, size }) => (
  <span aria-hidden style={{ fontFamily: 'Flags', fontSize: size, lineHeight: 1.2 }}>
    {flagText(cca2)}
  </span>
);
