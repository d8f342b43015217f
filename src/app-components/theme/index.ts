import { componentStrings } from '@/locales';
import { tokens } from '@/theme/tokens';
import { image } from './images';
import { testids } from './testids';

/** What the kit draws with. It shares the colours with the screens, and nothing else. */
export const componentTheme = {
  color: tokens.qo.color,
  image,
  string: componentStrings,
  testids,
} as const;
