/*
 * Draws the widths from code128 as an in-memory image and has the zxing-wasm reader scan it, so
 * the encoder is checked against an independent decoder. Text that cannot be encoded must give
 * undefined.
 */
import { readFileSync } from 'node:fs';
import { TextDecoder as NodeTextDecoder } from 'node:util';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { code128 } from './code128';

const PIXELS = 3;
const HEIGHT = 40;

/** Rasterises the bars: black on white, with a quiet zone. */
function picture(widths: number[]) {
  // 10 modules of 3 pixels make 30 white pixels on either side.
  const quiet = Array<number>(10 * PIXELS).fill(255);
  const bars = widths.flatMap((width, position) =>
    Array<number>(width * PIXELS).fill(position % 2 === 0 ? 0 : 255),
  );
  const row = [...quiet, ...bars, ...quiet];
  const pixels = row.flatMap((grey) => [grey, grey, grey, 255]);
  const data = new Uint8ClampedArray(Array(HEIGHT).fill(pixels).flat());
  return { data, width: row.length, height: HEIGHT, colorSpace: 'srgb' } as ImageData;
}

beforeAll(() => {
  // The app's decoder supports only UTF-8.
  globalThis.TextDecoder = NodeTextDecoder as typeof TextDecoder;
  // The binary is handed over before the first read, so the module need not locate it itself.
  const wasmBinary = readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm'));
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(wasmBinary).buffer } });
});

test.each(['7501055363513', '012345', '7', 'QUORVI-20 ab~12345x99', ' !"#$%&\'()*+,-./:;<=>?@'])(
  'a scanner reads %s',
  async (text) => {
    // For undefined widths the picture is blank, so nothing is read and the expectation fails.
    const [read] = await readBarcodes(picture(code128(text) ?? []), { formats: ['Code128'] });
    expect(read?.text).toBe(text);
  },
);

test.each(['', 'Ñ-12'])('"%s" has no bars', (text) => {
  expect(code128(text)).toBeUndefined();
});
