/**
 * Low on purpose: evidence photos are only viewed on screens and are uploaded over bad networks.
 */
export const QUALITY = 0.4;

/** On iOS, 1080p rather than the sensor's full resolution. Android and browsers ignore it. */
export const PICTURE_SIZE = 'High';
