import { type Page } from '@playwright/test';
import { expect, test } from './harness';

// The parts of the design kit that need a real browser: the native date input, touch gestures and
// the caret.

test.beforeEach(async ({ page, backend }) => {
  await page.goto(`${backend.url}/?gallery`);
});

/** Drags without lifting the finger; returns a function that lifts it. */
async function drag(page: Page, from: number, to: number) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{ x: 187, y }],
    });
  await touch('touchStart', from);
  for (let step = 1; step <= 20; step += 1)
    await touch('touchMove', from + (step * (to - from)) / 20);
  return () => touch('touchEnd');
}

test('a date picked west of Greenwich is that day, not the one before', async ({ page }) => {
  const field = page.getByRole('button', { name: 'Nacimiento' });
  await field.click();
  await page.locator('input[type=date]').fill('1994-03-05');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(field).toHaveText(/1994-03-05/);
});

test('a typed quantity replaces the one in the field, wherever that was pressed', async ({
  page,
}) => {
  const pieces = page.getByRole('textbox', { name: 'Piezas' });
  for (const quantity of ['12', '7']) {
    await pieces.tap({ position: { x: 10, y: 10 } });
    await page.keyboard.type(quantity);
    await expect(pieces).toHaveValue(quantity);
  }
});

test('a sheet follows the finger, and closes when released near the bottom', async ({ page }) => {
  await page.getByRole('button', { name: 'medium', exact: true }).last().click();
  const title = page.getByText('Hoja medium');
  const top = async () => (await title.boundingBox())?.y ?? 0;
  // It opens at two fifths of the screen.
  await expect.poll(top).toBeLessThan(540);
  const rest = await top();

  const release = await drag(page, rest - 20, rest - 140);
  await expect.poll(top).toBeLessThan(rest - 100);
  await release();
  const raised = await top();

  await (
    await drag(page, raised - 20, 790)
  )();
  await expect(title).toBeHidden();
});
