import { addBatch, manyLines } from '../../backend/world/orderBuilder';
import { expect, test } from '../harness';
import { installDetector, longestFrame, report, scroll, timeTo } from './measure';

const ORDERS = 20;
const LINES = 80;

test(`${ORDERS} orders of ${LINES} lines`, async ({ app, backend, start }) => {
  // Only packaged products go through the scanner.
  const lines = manyLines(2 * LINES)
    .filter(({ attributes }) => String(attributes?.weightable) !== 'true')
    .slice(0, LINES);
  const orders = addBatch(backend.world, Array(ORDERS).fill({}), {
    type: 'PERLANU_SHOPPER',
    lines,
    form: { header_questions: [] },
  });
  const timeScan = await installDetector(app);
  // The forms are held back, so that the list is timed from their arrival.
  let sendForms = () => {};
  const formsDue = new Promise<void>((resolve) => (sendForms = resolve));
  await app.route('**/form-schemas?**', (route) => formsDue.then(() => route.continue()));
  await start({
    task: orders[0]?.id,
    storage: { INSTRUCTIONS_BATCHING_SHOWED: 'true', SHOW_MORE_OPTIONS_TOOLTIP: 'true' },
  });

  const card = app.getByTestId('orderHandler-product').first();
  const tab = (name: string) => app.getByRole('tab', { name });
  const chip = (name: RegExp) => app.getByRole('button', { name }).first();
  report('forms to list', await timeTo(card, async () => sendForms()), 1500);
  await expect(tab(`Lista (${ORDERS * LINES})`)).toBeVisible();

  // The stock sync, one lookup for each line, runs during all that follows.
  await tab('Carrito').click();
  report('tab', await timeTo(card, () => tab('Lista').click()), 200);
  report('chip of a customer', await timeTo(card, () => chip(/^Lucía/).click()), 200);
  report('chip of all orders', await timeTo(card, () => chip(/^Todas/).click()), 200);

  const [code = ''] = /\d{13}/.exec(await card.innerText()) ?? [];
  await card.getByRole('link').click();
  await app.getByRole('button', { name: /Agregar al carrito/i }).click();
  await app.getByRole('button', { name: /Confirmar manualmente/i }).waitFor();
  report('scanned product', await timeScan(tab('Carrito (1)'), code), 200);
  report('longest frame while scrolling', await longestFrame(app, () => scroll(card)));
});
