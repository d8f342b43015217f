const SEGMENT = 0xff;
const START_OF_IMAGE = 0xd8;
const START_OF_SCAN = 0xda;
const EXIF_SEGMENT = 0xe1;
const SIGNATURE = 'Exif\0\0';

const bytesOf = (text: string) => Uint8Array.from(text, (char) => char.charCodeAt(0));

function isExif(jpeg: Uint8Array, at: number): boolean {
  if (jpeg[at + 1] !== EXIF_SEGMENT) return false;
  return bytesOf(SIGNATURE).every((byte, i) => jpeg[at + 4 + i] === byte);
}

/**
 * Replaces the EXIF segments of a JPEG. Only the headers are parsed and the image data is copied
 * as is, so that a large photo does not block the JavaScript thread.
 */
export function withExif(jpeg: Uint8Array, block: string): Uint8Array {
  if (jpeg[0] !== SEGMENT || jpeg[1] !== START_OF_IMAGE) throw new Error('The photo is no JPEG');
  const exif = bytesOf(block);
  const length = exif.length + 2;
  const stamp = [Uint8Array.of(SEGMENT, EXIF_SEGMENT, length >> 8, length & 0xff), exif];
  const parts: Uint8Array[] = [jpeg.subarray(0, 2)];
  let place: number | undefined;

  let at = 2;
  while (jpeg[at] === SEGMENT && jpeg[at + 1] !== START_OF_SCAN) {
    const end = at + 2 + ((jpeg[at + 2] ?? 0) << 8) + (jpeg[at + 3] ?? 0);
    if (isExif(jpeg, at)) place ??= parts.length;
    else parts.push(jpeg.subarray(at, end));
    at = end;
  }
  parts.push(jpeg.subarray(at));
  parts.splice(place ?? 1, 0, ...stamp);
  return joined(parts);
}

function joined(parts: readonly Uint8Array[]): Uint8Array {
  const whole = new Uint8Array(parts.reduce((size, part) => size + part.length, 0));
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.length;
  }
  return whole;
}
