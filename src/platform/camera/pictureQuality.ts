/** Evidence is looked at on screens and sent over bad networks. */
export const QUALITY = 0.4;
