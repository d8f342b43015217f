import { type CameraPhotoMeta, type GalleryPhotoMeta, type Rational } from '@/model/Photo';

type Position = {
  coords: { latitude: number; longitude: number; accuracy?: number | null };
  mocked?: boolean;
};

const mockedFlag = (mocked: boolean | undefined) => (mocked ? '1' : '0');

/** Degrees, minutes and seconds (to hundredths) as EXIF rationals. */
function toRationals(coordinate: number): [Rational, Rational, Rational] {
  const degrees = Math.abs(coordinate);
  const minutes = (degrees % 1) * 60;
  const seconds = (minutes % 1) * 60;
  return [
    [Math.trunc(degrees), 1],
    [Math.trunc(minutes), 1],
    [Math.round(seconds * 100), 100],
  ];
}

export const getMetaInfo = (
  { coords, mocked }: Position,
  orientation?: number,
  timestamp?: number,
): CameraPhotoMeta => ({
  latitudeRef: coords.latitude >= 0 ? 'N' : 'S',
  latitude: toRationals(coords.latitude),
  longitudeRef: coords.longitude >= 0 ? 'E' : 'W',
  longitude: toRationals(coords.longitude),
  orientation,
  mocked: mockedFlag(mocked),
  timestamp,
  accuracy: coords.accuracy,
});

export const getGalleryMetaInfo = (
  position: { mocked?: boolean } | null | undefined,
): GalleryPhotoMeta => ({ mocked: mockedFlag(position?.mocked), gallery: true });

export const getImageType = (path: string): 'image/jpeg' | 'image/png' =>
  /\.png$/i.test(path) ? 'image/png' : 'image/jpeg';
