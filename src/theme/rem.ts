import { screen } from '@/platform/display/screen';

const DESIGN_WIDTH = 375;

/** One rem in points: layouts drawn for a phone 375 points wide fill every other one alike. */
const remUnit = screen.width / DESIGN_WIDTH;

export const rem = (length: number) => length * remUnit;
