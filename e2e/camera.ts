import { readFileSync } from 'node:fs';
import { type Page } from '@playwright/test';
import * as reader from 'zxing-wasm/reader';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';

export type BarcodeFormat = 'EAN13' | 'Code128' | 'QRCode';

export type Camera = {
  /** Holds a barcode in view until the next `show` or `hide`, also across restarts. */
  show: (text: string, format?: BarcodeFormat) => Promise<void>;
  hide: () => Promise<void>;
};

type CameraWindow = {
  /** The barcode in view as a data URL, or null. */
  barcodeInView: () => Promise<string | null>;
  refreshCamera?: () => Promise<void>;
};

/** Runs in the page: `getUserMedia` streams a canvas instead of a device. */
function streamCanvas() {
  const page = window as unknown as CameraWindow;
  if (!navigator.mediaDevices) return;
  const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 480 });
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  let barcode: ImageBitmap | null = null;
  let painter: number | undefined;

  function paint() {
    context.fillStyle = 'white';
    context.fillRect(0, 0, canvas.width, canvas.height);
    if (!barcode) return;
    const left = Math.round((canvas.width - barcode.width) / 2);
    context.drawImage(barcode, left, Math.round((canvas.height - barcode.height) / 2));
  }

  async function refresh() {
    const url = await page.barcodeInView();
    barcode = url ? await createImageBitmap(await (await fetch(url)).blob()) : null;
    paint();
  }

  page.refreshCamera = refresh;
  navigator.mediaDevices.getUserMedia = async () => {
    await refresh();
    // A canvas only emits a frame when it is painted.
    painter ??= window.setInterval(paint, 100);
    return canvas.captureStream();
  };
}

async function barcodeUrl(text: string, format: BarcodeFormat): Promise<string> {
  // A negative scale is the largest size in pixels that whole-pixel bars may fill.
  const scale = format === 'QRCode' ? -300 : -600;
  const { image, error } = await writeBarcode(text, { format, scale });
  if (!image) throw new Error(`Cannot encode "${text}" as ${format}: ${error}`);
  return `data:image/png;base64,${Buffer.from(await image.arrayBuffer()).toString('base64')}`;
}

/** Must be called before the app opens. */
export async function installCamera(app: Page): Promise<Camera> {
  // By default zxing-wasm downloads this file from a CDN.
  const wasm = readFileSync(require.resolve('zxing-wasm/writer/zxing_writer.wasm'));
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(wasm).buffer } });

  let inView: string | null = null;
  await app.exposeFunction('barcodeInView', () => inView);
  await app.addInitScript(streamCanvas);

  async function hold(url: string | null) {
    inView = url;
    await app.evaluate(() => (window as unknown as CameraWindow).refreshCamera?.());
  }

  return {
    show: async (text, format = /^\d{13}$/.test(text) ? 'EAN13' : 'Code128') =>
      hold(await barcodeUrl(text, format)),
    hide: () => hold(null),
  };
}

/** The texts of the barcodes in a picture that the app drew. */
export async function barcodesIn(picture: Uint8Array, format: 'Code128' | 'QRCode') {
  // By default zxing-wasm downloads this file from a CDN.
  const wasm = readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm'));
  reader.prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(wasm).buffer } });
  const codes = await reader.readBarcodes(picture, { formats: [format] });
  return codes.map(({ text }) => text);
}
