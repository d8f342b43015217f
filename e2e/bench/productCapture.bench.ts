import { addBatch, manyLines } from '../../backend/world/orderBuilder';
import { storageKeys } from '../../src/services/config/storageKeys';
import { test } from '../harness';
import { withoutProductHints } from '../orders/productSteps';
import { button } from '../steps';
import { installDetector, report, timeTo } from './measure';

test('20 orders of 80 lines', async ({ app, backend, start }) => {
  // Without the first lines, which are weighed and need no scan.
  const orders = Array.from({ length: 20 }, () => ({ lines: manyLines(87).slice(7) }));
  const [first] = addBatch(backend.world, orders, { form: { header_questions: [] } });
  const storage = {
    ...withoutProductHints.storage,
    [storageKeys.INSTRUCTIONS_BATCHING_SHOWED]: 'true',
  };
  await installDetector(app);
  await start({ task: first?.id, storage });

  const card = app.getByRole('link', { name: 'Espinaca' }).first();
  const addToCart = button(app, 'Agregar al carrito');
  const confirm = button(app, /confirmar manualmente/i);
  const cart = app.getByRole('tab', { name: 'Carrito (1)' });
  report('card to product detail', await timeTo(addToCart, () => card.click()));
  await addToCart.click();
  report('confirmed product to list', await timeTo(cart, () => confirm.click()), 200);
});
