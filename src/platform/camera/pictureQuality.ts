/**
 * Low on purpose: evidence photos are only viewed on screens and are uploaded over bad networks.
 */
export const QUALITY = 0.4;
