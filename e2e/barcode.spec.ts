import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';
import { instructions, question } from '../backend/forms/question';
import { openFormOf, question as shown } from './formSteps';
import { expect, test as base } from './harness';

/** A price by weight: it must arrive as it stands on the label. */
const code = '2412345012347';

/** What the camera sees: a film of a label. */
async function film(): Promise<string> {
  const program = require.resolve('zxing-wasm/writer/zxing_writer.wasm');
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(readFileSync(program)).buffer } });
  const { svg } = await writeBarcode(code, { format: 'EAN13', scale: 3 });
  const label = await sharp(Buffer.from(svg)).resize({ width: 360 }).toBuffer();
  const frame = await sharp({
    create: { width: 640, height: 480, channels: 3, background: 'white' },
  })
    .composite([{ input: label }])
    .jpeg()
    .toBuffer();
  const file = join(mkdtempSync(join(tmpdir(), 'label-')), 'label.mjpeg');
  writeFileSync(file, Buffer.concat(Array.from({ length: 30 }, () => frame)));
  return file;
}

const test = base.extend<object, { launchOptions: { args?: string[] } }>({
  launchOptions: [
    async ({ launchOptions }, use) => {
      const args = [
        ...(launchOptions.args ?? []),
        `--use-file-for-fake-video-capture=${await film()}`,
      ];
      await use({ ...launchOptions, args });
    },
    { scope: 'worker' },
  ],
});

test('a barcode is read into its answer', async ({ app, backend }) => {
  await openFormOf({ app, backend }, [
    instructions(101, 'Antes de empezar', 'shelf-instructions.html'),
    question(1, 'TEXT_INPUT', 'Código de barras', { meta: { barcode: true } }),
  ]);
  await shown(app, 1).getByRole('button').click();
  await expect(shown(app, 1).getByRole('textbox')).toHaveValue(code);
});
