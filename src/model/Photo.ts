/** An EXIF rational: numerator and denominator. */
export type Rational = [number, number];

export type CameraPhotoMeta = {
  latitudeRef: 'N' | 'S';
  latitude: [Rational, Rational, Rational];
  longitudeRef: 'E' | 'W';
  longitude: [Rational, Rational, Rational];
  orientation: number | undefined;
  mocked: '0' | '1';
  timestamp: number | undefined;
  accuracy: number | null | undefined;
};

export type GalleryPhotoMeta = { mocked: '0' | '1'; gallery: true };

/** A photo's location and time metadata; `{}` when unknown. */
export type PhotoMeta = Partial<CameraPhotoMeta> & Partial<GalleryPhotoMeta>;

/** One photo or signature. */
export type ImageAnswer = {
  /** Local file URI. */
  local: string;
  /** Id of the uploaded file; empty until the upload has succeeded. */
  remote: string;
  meta: PhotoMeta;
};
