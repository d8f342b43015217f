import { strings } from '@/locales';
import { animation } from './animations';
import { color } from './color';
import { dims } from './dims';
import { font } from './font';
import { icons } from './icons';
import { image } from './images';
import { testids } from './testids';

/** Theme resources for the screens and the legacy kit. */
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
