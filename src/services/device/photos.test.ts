/** @jest-environment-options {"customExportConditions": ["node"]} */
import piexif from 'piexifjs';
import sharp from 'sharp';
import { photoLibrary } from '@/platform/camera/photoLibrary';
import { files } from '@/platform/files/files';
import { savePhoto } from './photos';

/**
 * The tests share this one path, so each writes its own bytes to it before calling `savePhoto`.
 */
const file = 'blob:photo#photo.jpg';
const { ImageIFD, ExifIFD, GPSIFD } = piexif;

/** A camera photo that already has EXIF data. */
const cameraPhoto = () =>
  sharp({ create: { width: 64, height: 48, channels: 3, background: 'teal' } })
    .withExif({ IFD0: { Make: 'Some Phone', Artist: 'Ana' } })
    .jpeg()
    .toBuffer();

/** Reads the EXIF data back with piexifjs. */
async function readExif() {
  // `piexif.load` takes a binary string rather than bytes. In latin1 each byte becomes the
  // character with the same code, so nothing is lost, whereas UTF-8 would garble bytes above 0x7f.
  const { exif, orientation, width } = await sharp(await files.readBytes(file)).metadata();
  return { width, orientation, ...piexif.load((exif ?? Buffer.of()).toString('latin1')) };
}

test('replaces the camera EXIF data with the task, time and location', async () => {
  const photo = await cameraPhoto();
  await files.writeBytes(file, photo);
  // Months count from zero, so 4 is May. The date is built in local time, and the tags below are
  // expected to show that same wall-clock time.
  const time = new Date(2024, 4, 2, 9, 5, 7).getTime();
  const coords = { latitude: -12.5, longitude: -77.25, accuracy: 12 };
  await savePhoto('Q1', { coords, timestamp: String(time), mocked: true }, file, 6, time);

  const read = await readExif();
  // Orientation 6 is only a tag. The pixels are not rotated, so the width is still the 64 of the
  // original and not its height, 48.
  expect([read.width, read.orientation]).toEqual([64, 6]);
  expect(read['0th']).toMatchObject({
    [ImageIFD.Make]: 'Quorvi Cam',
    [ImageIFD.Model]: 'Task: (id:Q1)',
    [ImageIFD.Software]: '1',
  });
  expect(read.Exif).toMatchObject({
    [ExifIFD.DateTimeOriginal]: '2024:05:02 09:05:07',
    [ExifIFD.LensSerialNumber]: 'Q1',
  });
  // The sign moves into the reference letter, and the rest becomes degrees, minutes and seconds as
  // fractions. -12.5 is 12° 30' 0" S, and -77.25 is 77° 15' 0" W.
  expect(read.GPS).toMatchObject({
    [GPSIFD.GPSDateStamp]: '2024:05:02 09:05:07',
    [GPSIFD.GPSLatitudeRef]: 'S',
    [GPSIFD.GPSLatitude]: [
      [12, 1],
      [30, 1],
      [0, 100],
    ],
    [GPSIFD.GPSLongitudeRef]: 'W',
    [GPSIFD.GPSLongitude]: [
      [77, 1],
      [15, 1],
      [0, 100],
    ],
    [GPSIFD.GPSDestDistanceRef]: '12',
  });

  const bytes = Buffer.from(await files.readBytes(file)).toString('latin1');
  // Two pieces mean that the marker occurs exactly once: the new block took the place of the
  // camera's instead of being added next to it.
  expect(bytes.split('Exif\0\0')).toHaveLength(2);
  // Searches the whole file, since `readExif` would not show a leftover outside the block that it
  // parses.
  expect(bytes).not.toContain('Ana');
});

test('omits GPS tags without a position, and leaves a non-JPEG file unchanged', async () => {
  await files.writeBytes(file, await cameraPhoto());
  await savePhoto(9, null, file, 1, Date.now());
  const read = await readExif();
  expect([read['0th'][ImageIFD.Software], read.GPS]).toEqual(['0', {}]);

  const other = Uint8Array.of(1, 2, 3);
  await files.writeBytes(file, other);
  // A JPEG starts with the bytes FF D8, so these three are no photo. The call still resolves to
  // true, and the file must keep its content.
  expect(await savePhoto(9, null, file, 1, Date.now())).toBe(true);
  expect(await files.readBytes(file)).toEqual(other);
});

test('a failed copy to the photo library matters only where the copy is needed', async () => {
  await files.writeBytes(file, await cameraPhoto());
  // The mock stays in place for both calls below, which differ only in `needsLibraryCopy`, the
  // last argument.
  jest.spyOn(photoLibrary, 'save').mockRejectedValue(new Error('No space'));
  await expect(savePhoto(9, null, file, 1, 0)).resolves.toBe(true);
  await expect(savePhoto(9, null, file, 1, 0, true)).rejects.toThrow('No space');
});
