const MIN_TOUCH_TARGET = 48;

/**
 * What a small element is short of a comfortable press, on each side: the app is used outdoors, in
 * a hurry, often with gloves. Given as `hitSlop`, it leaves the look alone.
 */
export const hitSlopFor = (size: number) => Math.max(0, (MIN_TOUCH_TARGET - size) / 2);
