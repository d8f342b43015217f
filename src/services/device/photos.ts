import { withExif } from '@/lib/exif';
import { photoLibrary } from '@/platform/camera/photoLibrary';
import { files } from '@/platform/files/files';
import { formatDateTime } from '@/services/format/dates';
import { getMetaInfo } from '@/services/submission/photoMeta';

type Position = {
  coords: { latitude: number; longitude: number; accuracy?: number | null };
  /** Milliseconds since the epoch; positions of the app carry them as a text. */
  timestamp: number | string;
  mocked?: boolean;
};

/**
 * Stamps an evidence photo with its task, time and place, and copies it into the worker's photo
 * library. Only a file that cannot be read makes it fail: evidence without a stamp is better than
 * none.
 */
export async function savePhoto(
  taskId: string | number,
  position: Position | null | undefined,
  file: string,
  orientation: number,
  time: number,
): Promise<true> {
  const photo = await files.readBytes(file);
  try {
    const block = await exifBlock(String(taskId), position, orientation, time);
    await files.writeBytes(file, withExif(photo, block));
  } catch {
    // The picture stays as the camera wrote it.
  }
  await photoLibrary.save(file).catch(() => {});
  return true;
}

async function exifBlock(
  taskId: string,
  position: Position | null | undefined,
  orientation: number,
  time: number,
): Promise<string> {
  const { default: piexif } = await import('piexifjs');
  const { ImageIFD, ExifIFD, GPSIFD } = piexif;
  const task = `Task: (id:${taskId})`;
  const place = position && getMetaInfo(position);
  return piexif.dump({
    '0th': {
      [ImageIFD.Make]: 'Quorvi Cam',
      [ImageIFD.Model]: task,
      [ImageIFD.Orientation]: orientation,
      [ImageIFD.Software]: place?.mocked ?? '0',
    },
    Exif: {
      [ExifIFD.DateTimeOriginal]: formatDateTime(time),
      [ExifIFD.LensMake]: task,
      [ExifIFD.LensModel]: '',
      [ExifIFD.LensSerialNumber]: taskId,
    },
    GPS: place
      ? {
          // Readers expect the time of day in here too, and the accuracy under the distance unit.
          [GPSIFD.GPSDateStamp]: formatDateTime(Number(position.timestamp)),
          [GPSIFD.GPSLatitudeRef]: place.latitudeRef,
          [GPSIFD.GPSLatitude]: place.latitude,
          [GPSIFD.GPSLongitudeRef]: place.longitudeRef,
          [GPSIFD.GPSLongitude]: place.longitude,
          [GPSIFD.GPSDestDistanceRef]: String(place.accuracy ?? ''),
        }
      : {},
  });
}
