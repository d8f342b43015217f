type Point = { latitude: number; longitude: number };

/** The Encoded Polyline format: zigzag-encoded deltas, in 5-bit chunks offset into ASCII. */
const PRECISION = 1e5;
const ASCII_OFFSET = 63;
const CHUNK_MASK = 0x1f;
const HAS_MORE = 0x20;

export function decodePolyline(encoded: string): Point[] {
  const deltas: number[] = [];
  let value = 0;
  let shift = 0;
  for (const character of encoded) {
    const chunk = character.charCodeAt(0) - ASCII_OFFSET;
    value |= (chunk & CHUNK_MASK) << shift;
    shift += 5;
    if (chunk & HAS_MORE) continue;
    deltas.push(value & 1 ? ~(value >> 1) : value >> 1);
    value = 0;
    shift = 0;
  }

  const points: Point[] = [];
  let latitude = 0;
  let longitude = 0;
  for (let index = 0; index + 1 < deltas.length; index += 2) {
    latitude += deltas[index] ?? 0;
    longitude += deltas[index + 1] ?? 0;
    points.push({ latitude: latitude / PRECISION, longitude: longitude / PRECISION });
  }
  return points;
}

export function encodePolyline(points: readonly Point[]): string {
  const values = points
    .flatMap(({ latitude, longitude }) => [latitude, longitude])
    .map((degrees) => Math.round(degrees * PRECISION));
  return values.map((value, index) => encodeDelta(value - (values[index - 2] ?? 0))).join('');
}

function encodeDelta(delta: number): string {
  let rest = delta < 0 ? ~(delta << 1) : delta << 1;
  let encoded = '';
  while (rest >= HAS_MORE) {
    encoded += String.fromCharCode((HAS_MORE | (rest & CHUNK_MASK)) + ASCII_OFFSET);
    rest >>= 5;
  }
  return encoded + String.fromCharCode(rest + ASCII_OFFSET);
}
