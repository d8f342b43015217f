import { screen } from '@/platform/display/screen';

const DESIGN_WIDTH = 375;

/** One rem in points: scales layouts designed for a 375-point width to any screen. */
const remUnit = screen.width / DESIGN_WIDTH;

export const rem = (length: number) => length * remUnit;
