const MIN_TOUCH_TARGET = 48;

/**
 * The `hitSlop` that grows an element of this size to a comfortable touch target: the app is used
 * outdoors, in a hurry, often with gloves.
 */
export const hitSlopFor = (size: number) => Math.max(0, (MIN_TOUCH_TARGET - size) / 2);
