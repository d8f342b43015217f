import { screen } from '@/platform/display/screen';

const DESIGN_HEIGHT = 740;

/**
 * Cheap phones have short screens; text shrinks a little there, but stays legible at arm's length.
 */
const factor = Math.min(Math.max(screen.height / DESIGN_HEIGHT, 0.9), 1.1);

/** A size in points, scaled to the screen's height. */
export const responsive = (size: number) => Math.round(size * factor);
