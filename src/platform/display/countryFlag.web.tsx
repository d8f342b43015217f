/* eslint-disable @typescript-eslint/no-require-imports -- Metro needs literal requires for assets */
import { type CountryFlag as CountryFlagType, flagText } from './countryFlag.types';
import { injectCss } from './injectCss.web';

// Many desktop systems have no flag emoji. The font is only fetched when a flag is rendered.
const file = String(require('../../../resources/fonts/Flags.woff2'));
injectCss(`@font-face { font-family: 'Flags'; src: url('${file}') format('woff2');
  unicode-range: U+1F1E6-1F1FF; }`);

export const CountryFlag: CountryFlagType = ({ cca2, size }) => (
  <span aria-hidden style={{ fontFamily: 'Flags', fontSize: size, lineHeight: 1.2 }}>
    {flagText(cca2)}
  </span>
);
