import { strings } from '@/locales';
import { animation } from './animations';
import { color } from './color';
import { dims } from './dims';
import { font } from './font';
import { icons } from './icons';
import { image } from './images';
import { testids } from './testids';

/** What the app's screens and the older kit draw with. */
export const resources = {
  color,
  font,
  image,
  animation,
  strings,
  dims,
  testids,
  icons,
} as const;
