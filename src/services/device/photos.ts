import { withExif } from '@/lib/exif';
import { photoLibrary } from '@/platform/camera/photoLibrary';
import { files } from '@/platform/files/files';
import { formatDateTime } from '@/services/format/dates';
import { getMetaInfo } from '@/services/submission/photoMeta';

type Position = {
  coords: { latitude: number; longitude: number; accuracy?: number | null };
  /** Epoch milliseconds; a string in `DeviceLocation`. */
  timestamp: number | string;
  mocked?: boolean;
};

/**
 * Writes the task, time and location into a photo's EXIF data and saves a copy to the photo
 * library. Rejects only if the file cannot be read: evidence without EXIF is better than none.
 * With `needsLibraryCopy` it also rejects if the copy fails.
 */
export async function savePhoto(
  taskId: string | number,
  position: Position | null | undefined,
  file: string,
  orientation: number,
  time: number,
  needsLibraryCopy = false,
): Promise<true> {
  const photo = await files.readBytes(file);
  try {
    const block = await exifBlock(String(taskId), position, orientation, time);
    await files.writeBytes(file, withExif(photo, block));
  } catch {
    // Keep the photo as the camera wrote it.
  }
  await photoLibrary.save(file).catch((error: unknown) => {
    if (needsLibraryCopy) throw error;
  });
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
  const gps = position && getMetaInfo(position);
  return piexif.dump({
    '0th': {
      [ImageIFD.Make]: 'Quorvi Cam',
      [ImageIFD.Model]: task,
      [ImageIFD.Orientation]: orientation,
      [ImageIFD.Software]: gps?.mocked ?? '0',
    },
    Exif: {
      [ExifIFD.DateTimeOriginal]: formatDateTime(time),
      [ExifIFD.LensMake]: task,
      [ExifIFD.LensModel]: '',
      [ExifIFD.LensSerialNumber]: taskId,
    },
    GPS: gps
      ? {
          // Consumers expect the time here too, and the accuracy in `GPSDestDistanceRef`.
          [GPSIFD.GPSDateStamp]: formatDateTime(Number(position.timestamp)),
          [GPSIFD.GPSLatitudeRef]: gps.latitudeRef,
          [GPSIFD.GPSLatitude]: gps.latitude,
          [GPSIFD.GPSLongitudeRef]: gps.longitudeRef,
          [GPSIFD.GPSLongitude]: gps.longitude,
          [GPSIFD.GPSDestDistanceRef]: String(gps.accuracy ?? ''),
        }
      : {},
  });
}
