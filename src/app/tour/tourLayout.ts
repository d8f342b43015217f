export type Size = { width: number; height: number };
export type Rect = Size & { x: number; y: number };

const PADDING = 2;
const MIN_CIRCLE_DIAMETER = 30;
const MARGIN = 10;
export const ARROW_SIZE = 8;

/** The room that a tooltip with a few lines of text needs. */
const TOOLTIP_HEIGHT = 200;

const clamp = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max));

/** The cut-out around a view. A rectangle is cropped to the screen; a circle's box is square. */
export function holeAround(view: Rect, isCircle: boolean, screen: Size): Rect {
  if (isCircle) {
    const size = Math.max(view.width, view.height, MIN_CIRCLE_DIAMETER);
    const [x, y] = [view.x + (view.width - size) / 2, view.y + (view.height - size) / 2];
    return { x, y, width: size, height: size };
  }
  const x = clamp(view.x - PADDING, 0, screen.width);
  const y = clamp(view.y - PADDING, 0, screen.height);
  const right = clamp(view.x + view.width + PADDING, x, screen.width);
  const bottom = clamp(view.y + view.height + PADDING, y, screen.height);
  return { x, y, width: right - x, height: bottom - y };
}

/** An SVG path of the screen and the hole, to be filled with the even-odd rule. */
export function maskPath({ x, y, width, height }: Rect, isCircle: boolean, screen: Size): string {
  const r = width / 2;
  const hole = isCircle
    ? `M${x},${y + r}a${r},${r} 0 1 0 ${width},0a${r},${r} 0 1 0 ${-width},0Z`
    : `M${x},${y}h${width}v${height}h${-width}Z`;
  return `M0,0H${screen.width}V${screen.height}H0Z${hole}`;
}

/** Puts the tooltip on the roomier side of the hole, and over it if the hole fills the screen. */
export function placeTooltip(hole: Rect, preferredWidth: number, screen: Size) {
  const width = Math.min(preferredWidth, screen.width - 2 * MARGIN);
  const centre = hole.x + hole.width / 2;
  const left = clamp(centre - width / 2, MARGIN, screen.width - MARGIN - width);
  const arrowLeft = clamp(centre - left - ARROW_SIZE, 0, width - 2 * ARROW_SIZE);
  const holeBottom = hole.y + hole.height;
  const isBelow = screen.height - holeBottom >= hole.y;
  const offset = (isBelow ? holeBottom : screen.height - hole.y) + PADDING;
  const edge = { [isBelow ? 'top' : 'bottom']: Math.min(offset, screen.height - TOOLTIP_HEIGHT) };
  return { isBelow, arrowLeft, frame: { ...edge, left, width } };
}
