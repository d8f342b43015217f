import { componentStrings } from '@/locales';
import { tokens } from '@/theme/tokens';
import { image } from './images';
import { testids } from './testids';

/** The kit's theme. It shares only the colours with the screens' theme. */
export const componentTheme = {
  color: tokens.qo.color,
  image,
  string: componentStrings,
  testids,
} as const;
