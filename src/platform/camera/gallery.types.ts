/**
 * Opens the photo picker. Resolves to the URIs of compressed temporary copies in selection order,
 * or to an empty array if cancelled.
 */
export type PickPhotos = () => Promise<string[]>;
