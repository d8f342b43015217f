import piexif from 'piexifjs';
import sharp from 'sharp';
import { photo, signature } from '../backend/forms/question';
import { pressNext, question, serveHeaderQuestions, sign, takePhoto } from './formSteps';
import { type Backend, expect, test } from './harness';

const { ImageIFD, GPSIFD } = piexif;

/** The uploaded files with their EXIF data, as other tools would read them. */
const uploads = ({ world }: Backend) =>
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

test('evidence is uploaded with its EXIF stamp, and survives a restart', async ({
  app,
  backend,
  start,
  restart,
}) => {
  await serveHeaderQuestions(app, [signature(201), photo(202, 'Foto del anaquel')]);
  await start({ task: '1-audit' });
  // Signs at once: a worker may be faster than the page's opening animation.
  await sign(app);
  const saved = app.waitForEvent('download');
  await takePhoto(app, 202);
  expect((await saved).suggestedFilename()).toMatch(/\.jpg$/);

  await pressNext(app);
  await expect(question(app, 202)).toHaveCount(0);
  const files = await uploads(backend);
  expect(files).toHaveLength(2);
  for (const file of files) {
    expect(file).toMatchObject({ format: 'jpeg', orientation: 1, task: 'Task: (id:1-audit)' });
    expect(file.GPS).toMatchObject({ [GPSIFD.GPSLatitudeRef]: 'N', [GPSIFD.GPSLongitudeRef]: 'W' });
  }
  expect(files[1]?.metadata).toMatchObject({ questId: '1-audit', mocked: '0', orientation: 1 });

  await restart({ task: '1-audit' });
  const shot = question(app, 202).locator('img[src^="blob:"]');
  await expect(shot).toHaveJSProperty('naturalWidth', 640);
});
