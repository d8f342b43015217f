import { type Page } from '@playwright/test';
import { expect, test } from './harness';

/** Pans the map. */
async function drag(app: Page, [x, y]: [number, number]) {
  await app.mouse.move(180, 400);
  await app.mouse.down();
  await app.mouse.move(180 + x, 400 + y, { steps: 10 });
  // Resting before the release prevents inertia.
  await app.waitForTimeout(300);
  await app.mouse.up();
}

test('a worker moves the map, opens a store there, and comes back to the same place', async ({
  app,
  start,
}) => {
  await start();
  const pin = (store: string) => app.getByRole('button', { name: new RegExp(`^${store}, `) });
  await expect(pin('Mercado Solana Centro')).toBeVisible();
  await expect(pin('Súper Alameda Narvarte')).toBeHidden();

  await drag(app, [120, -300]);
  await drag(app, [60, -200]);
  await expect(pin('Súper Alameda Narvarte')).toBeInViewport();
  const place = await pin('Súper Alameda Narvarte').boundingBox();

  await pin('Súper Alameda Narvarte').click();
  await expect(app.getByText('Dr. Vértiz 640')).toBeVisible();
  await app.getByTestId('common-backButton').click();
  await expect(pin('Súper Alameda Narvarte')).toBeInViewport();
  const later = await pin('Súper Alameda Narvarte').boundingBox();
  expect(Math.abs((later?.x ?? 0) - (place?.x ?? 0))).toBeLessThan(2);
  expect(Math.abs((later?.y ?? 0) - (place?.y ?? 0))).toBeLessThan(2);
});

test('a worker who wants one kind of tasks sees only the stores that have them', async ({
  app,
  start,
}) => {
  await start();
  const pins = app.getByTestId(/^taskScreen-mapTask/);
  await expect(pins).not.toHaveCount(0);
  await app.getByTestId('taskScreen-filterButton').click();
  // The first one switches all of them.
  await app.getByRole('switch', { name: 'Todos' }).click();
  await app.getByRole('switch', { name: 'Ventas' }).click();
  await app.getByTestId('filterScreen-applyButton').click();
  await expect(pins).toHaveCount(1);

  await app.reload();
  await expect(pins).toHaveCount(1);
  await expect(app.getByRole('button', { name: /^Mercado Solana Centro, / })).toBeVisible();
});

test('an external web form is prefilled with read-only fields', async ({ app, start }) => {
  await start();
  await app.getByRole('button', { name: /^Mercado Solana Centro, / }).click();
  await app.getByTestId('questScreen-othersTab').click();
  await app.getByTestId('forms-button-start').last().click();

  const form = app.frameLocator('iframe[title="Mercado Solana"]');
  const task = form.locator('[name=quest]');
  await expect(task).toHaveValue('1-web');
  await expect(task).not.toBeEditable();
  await expect(form.locator('[name=phone]')).not.toBeEditable();
  await form.locator('[name=answer]').fill('Todo en orden');

  const saved = app.waitForEvent('download');
  await app.getByRole('button', { name: 'Tomar foto' }).click();
  await app.getByRole('button', { name: 'Tomar foto' }).last().click();
  await app.getByRole('button', { name: 'Guardar foto' }).click();
  await saved;
  await form.getByRole('button').click();
  await expect(form.getByText('Recibimos tus respuestas.')).toBeVisible();

  await app.getByTestId('common-backButton').last().click();
  await app.getByRole('button', { name: 'Sí' }).click();
  await expect(app.getByTestId('questScreen-othersTab')).toBeVisible();

  // A screen reader that focuses the neighbouring tab must not scroll this one away.
  await app.getByRole('tab').first().click();
  await expect(app.getByText('1-audit')).toBeInViewport();
  await app.getByText('1-web').evaluate((text) => text.scrollIntoView());
  await expect(app.getByText('1-audit')).toBeInViewport();
});
