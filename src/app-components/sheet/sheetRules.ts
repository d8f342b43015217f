export type SheetSize = 'xlarge' | 'large' | 'medium' | 'small' | 'auto';

const shares: Readonly<Record<SheetSize, number>> = {
  xlarge: 0.97,
  large: 0.8,
  medium: 0.4,
  small: 0.25,
  // A sheet as high as its content can still be dragged up to the medium height.
  auto: 0.4,
};

/** `target` is where a sheet opens, `max` how far it can be drawn up. */
export type SheetHeights = { target: number; max: number };

export function sheetHeights(size: SheetSize, content: number, screen: number): SheetHeights {
  // Whatever its content, the top of a sheet stays on the screen: there it is dragged and closed.
  const highest = shares.xlarge * screen;
  const preset = (shares[size] ?? shares.medium) * screen;
  const fits = Math.min(content, highest);
  return { target: size === 'auto' ? fits : preset, max: Math.max(fits, preset) };
}

export type Drag = SheetHeights & { height: number; resting: number };

/** The height while a finger is `moved` points below where it took hold (above: negative). */
export function draggedHeight({ height, resting, target, max }: Drag, moved: number): number {
  'worklet';
  if (moved > 0) return resting - moved;
  if (Math.trunc(height) < max && max > target) return Math.max(resting, target) - moved;
  return height;
}

/** What a sheet does when the finger lets go of it. */
export function settle(height: number, target: number): 'close' | 'return' | 'stay' {
  'worklet';
  const whole = Math.trunc(height);
  const half = target * 0.5;
  if (whole < half) return 'close';
  return whole > half && whole < target ? 'return' : 'stay';
}
