import { type Pictures } from '../shapes/svg';
import { brand } from './brand';
import { icons } from './icons';
import { withdraw } from './withdraw';
import { work } from './work';

export const pictures: Pictures = { ...brand, ...icons, ...work, ...withdraw };
