import { type Page } from '@playwright/test';
import piexif from 'piexifjs';
import sharp from 'sharp';
import { photo, signature } from '../backend/forms/question';
import { goOn, openTask, question, sign, takePhoto } from './formSteps';
import { type Backend, expect, test } from './harness';
import { openFormOf } from './ownForm';

const { ImageIFD, GPSIFD } = piexif;

const photos = (app: Page) => question(app, 202).locator('img[src^="blob:"]');

/** What arrived, as the rest of the world reads it. */
const arrived = ({ world }: Backend) =>
  Promise.all(
    [...world.files.values()]
      .filter(({ bytes }) => bytes)
      .map(async ({ bytes, metadata }) => {
        const { format, width, orientation, exif } = await sharp(bytes).metadata();
        const stamp = piexif.load((exif ?? Buffer.of()).toString('latin1'));
        return {
          format,
          width,
          orientation,
          metadata,
          task: stamp['0th'][ImageIFD.Model],
          ...stamp,
        };
      }),
  );

test('evidence outlives a failed upload and a restart, and arrives stamped', async ({
  app,
  backend,
}) => {
  let uploads = 0;
  await app.route('**/files/*signature=*', (route) =>
    // The signature and a photo arrive, the second photo does not.
    ++uploads === 3 ? route.fulfill({ status: 503 }) : route.continue(),
  );
  await openFormOf({ app, backend }, [signature(201), photo(202, 'Foto del anaquel')]);
  const saved = app.waitForEvent('download');
  for (let taken = 0; taken < 3; taken++) await takePhoto(app, 202);
  expect((await saved).suggestedFilename()).toMatch(/\.jpg$/);
  await sign(app);

  await goOn(app);
  await expect(app.getByText('Response S3 (503)')).toBeVisible();
  expect(await arrived(backend)).toHaveLength(2);

  // What the app knows is written down a moment later.
  await app.waitForTimeout(1000);
  await openTask(app, backend, '1-audit');
  await expect(photos(app)).toHaveCount(3, { timeout: 30_000 });
  const widths = photos(app).evaluateAll((all) =>
    all.map((picture) => (picture as HTMLImageElement).naturalWidth),
  );
  expect(await widths).toEqual([640, 640, 640]);

  await goOn(app);
  await expect(question(app, 202)).toHaveCount(0);
  const files = await arrived(backend);
  // What had arrived was not sent again.
  expect([uploads, files.length]).toEqual([5, 4]);
  for (const file of files) {
    expect(file).toMatchObject({ format: 'jpeg', orientation: 1, task: 'Task: (id:1-audit)' });
    expect(file.GPS).toMatchObject({ [GPSIFD.GPSLatitudeRef]: 'N', [GPSIFD.GPSLongitudeRef]: 'W' });
  }
  expect(files.at(-1)?.metadata).toMatchObject({ questId: '1-audit', mocked: '0', orientation: 1 });
});
