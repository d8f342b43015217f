export type SheetSize = 'xlarge' | 'large' | 'medium' | 'small' | 'auto';

const shares: Readonly<Record<SheetSize, number>> = {
  xlarge: 0.97,
  large: 0.8,
  medium: 0.4,
  small: 0.25,
  // A sheet sized to its content can still be dragged up to the medium height.
  auto: 0.4,
};

/** `target` is the height on open, `max` the limit for dragging up. */
type SheetHeights = { target: number; max: number };

export function sheetHeights(size: SheetSize, content: number, screen: number): SheetHeights {
  // The top of the sheet always stays on screen: it holds the drag handle and close button.
  const highest = shares.xlarge * screen;
  const preset = (shares[size] ?? shares.medium) * screen;
  const fits = Math.min(content, highest);
  return { target: size === 'auto' ? fits : preset, max: Math.max(fits, preset) };
}

type Drag = SheetHeights & { height: number; resting: number };

/** The height during a drag of `moved` points (negative is up). */
export function draggedHeight({ height, resting, target, max }: Drag, moved: number): number {
  'worklet';
  if (moved > 0) return resting - moved;
  if (Math.trunc(height) < max && max > target) return Math.max(resting, target) - moved;
  return height;
}

/** What a sheet does when a drag is released. */
export function settle(height: number, target: number): 'close' | 'return' | 'stay' {
  'worklet';
  const whole = Math.trunc(height);
  const half = target * 0.5;
  if (whole < half) return 'close';
  return whole > half && whole < target ? 'return' : 'stay';
}
