import { type Page } from '@playwright/test';
import { build } from 'esbuild';
import { orderForm } from '../../backend/forms/order';
import { type Task } from '../../backend/world/defaultTasks';
import { addBatch, manyLines } from '../../backend/world/orderBuilder';
import type * as finalOrderParams from '../../src/screens/picking-review/cashier/finalOrderParams';
import { expect, test } from '../harness';
import {
  batchToursSeen,
  confirmFinalOrder,
  pickedRecord,
  reviewRow,
} from '../orders/checkoutSteps';
import { report, throttled, timeTo } from './measure';

/** The app's bundle hides its modules, so the builders are bundled apart and run in its page. */
async function timeToBuildFinalOrder(app: Page, task: Task) {
  const { outputFiles } = await build({
    entryPoints: [require.resolve('../../src/screens/picking-review/cashier/finalOrderParams')],
    bundle: true,
    write: false,
    globalName: 'finalOrderBuilders',
  });
  await app.addScriptTag({ content: outputFiles[0]?.text });
  const input = { id: task.id, schema: orderForm(task), record: pickedRecord(task) };
  return throttled(app, () =>
    app.evaluate(({ id, schema, record }) => {
      const builders = Reflect.get(globalThis, 'finalOrderBuilders') as typeof finalOrderParams;
      const startedAt = performance.now();
      // An order is sent in only one of these two forms.
      const { skus } = builders.getCartOrderParams(id, schema, record);
      builders.getFinalOrderParamsV3(schema, record);
      return { ms: performance.now() - startedAt, lines: skus.length };
    }, input),
  );
}

/** From the click to the request, with the render and the analytics in between. */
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
  const built = await timeToBuildFinalOrder(app, first);
  expect(built.lines).toBe(80);
  report('final order built', built.ms, 20);
  report('press to final order sent', await timeToFinalOrder(app));
  await expect.poll(() => backend.world.checkout.invoices.get(first.id)?.lines.length).toBe(80);
});
