import { type Page } from '@playwright/test';
import { addBatch, manyLines } from '../../backend/world/orderBuilder';
import { batchToursSeen, confirmFinalOrder, pickedRecord, reviewRow } from '../checkoutSteps';
import { expect, test } from '../harness';
import { report, throttled, timeTo } from './measure';

/** From the click to the request: an upper bound for building the final order. */
const timeToFinalOrder = (app: Page) =>
  throttled(app, async () => {
    const recording = await app.evaluateHandle(() => {
      let clickedAt = 0;
      addEventListener('click', () => (clickedAt = performance.now()), true);
      const { prototype } = XMLHttpRequest;
      const open = Reflect.get(prototype, 'open') as (...args: unknown[]) => void;
      const elapsed = new Promise<number>((resolve) => {
        prototype.open = function (...args: unknown[]) {
          if (String(args[1]).endsWith('/publish')) resolve(performance.now() - clickedAt);
          open.apply(this, args);
        };
      });
      return { elapsed };
    });
    await confirmFinalOrder(app);
    return recording.evaluate(({ elapsed }) => elapsed);
  });

test('20 orders of 80 lines', async ({ app, backend, start }) => {
  const orders = Array.from({ length: 20 }, () => ({}));
  const batch = addBatch(backend.world, orders, { lines: manyLines(80) });
  const [first] = batch;
  if (!first) throw new Error('The batch is empty');
  const atList = batch.map((task) => [
    task.id,
    { ...pickedRecord(task), currentStep: 'FormPickingProductList' },
  ]);
  await start({ task: first.id, records: Object.fromEntries(atList), storage: batchToursSeen });

  const goToReview = app.getByRole('button', { name: 'Ir a revisión' });
  await expect(goToReview).toBeEnabled();
  const row = reviewRow(app, first);
  report('review shown', await timeTo(row, () => goToReview.click()), 500);
  const total = app.getByTestId('orderHandler-orderTotal');
  report('summary shown', await timeTo(total, () => row.click()), 500);

  await app.getByTestId('orderHandler-buttonReview').click();
  await app.getByTestId('orderHandler-buttonConfirm').click({ trial: true });
  report('final order built and sent', await timeToFinalOrder(app), 20);
  await expect.poll(() => backend.world.checkout.invoices.get(first.id)?.lines.length).toBe(80);
});
