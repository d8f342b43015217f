import { instructions, question } from '../backend/forms/question';
import { question as field, serveHeaderQuestions } from './formSteps';
import { expect, test } from './harness';

test('each scanned barcode becomes the answer, unchanged', async ({ app, start, camera }) => {
  await serveHeaderQuestions(app, [
    instructions(101, 'Antes de empezar', 'shelf-instructions.html'),
    question(1, 'TEXT_INPUT', 'Código de barras', { meta: { barcode: true } }),
  ]);
  await start({ task: '1-audit' });

  for (const [code, format] of [
    // A price-by-weight label.
    ['2412345012347', 'EAN13'],
    ['SOL-501', 'Code128'],
    ['https://example.com/p/42', 'QRCode'],
  ] as const) {
    await camera.hide();
    await field(app, 1).getByRole('button').click();
    await camera.show(code, format);
    await expect(field(app, 1).getByRole('textbox')).toHaveValue(code);
  }
});
