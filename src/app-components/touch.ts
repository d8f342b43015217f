const COMFORTABLE = 48;

/**
 * What a small element is short of a comfortable press, on each side: the app is used outdoors, in
 * a hurry, often with gloves. Given as `hitSlop`, it leaves the look alone.
 */
export const reach = (size: number) => Math.max(0, (COMFORTABLE - size) / 2);
