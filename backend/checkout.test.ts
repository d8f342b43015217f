/** @jest-environment-options {"customExportConditions": ["node"]} */
import { type Backend, startBackend } from './server';
import { logIn, sendRequest } from './testing';
import { alternateCodes, skus } from './world/catalogue';
import { addOrder } from './world/orderBuilder';

let backend: Backend;
// A new backend starts before each test, so an invoice or queued status left by one test cannot
// affect the next.
beforeEach(async () => void (backend = await startBackend({ quiet: true })));
afterEach(() => backend.close());

/**
 * Adds the order straight to the backend's world and returns helpers bound to it, so a test never
 * handles the path or the ids.
 */
function orderWith(settings = {}) {
  const task = addOrder(backend.world, { settings });
  const path = `/kelo/orders/${task.pickingAndDelivery?.quorviOrderId}/publish`;
  return {
    task,
    // `body` is spread last so that a test can replace the matching `quest_id`, as the case with
    // 'another' does.
    publish: (body: object) =>
      sendRequest(backend, 'POST', path, { body: { quest_id: task.id, ...body } }),
    invoice: () => backend.world.checkout.invoices.get(task.id),
  };
}

const milk = { sku: skus.milk, quantity: 2 };

test('refuses a malformed final order', async () => {
  const { publish, invoice } = orderWith();
  for (const body of [
    {},
    { skus: [{ quantity: 1 }] },
    { skus: [{ ...milk, quantity: '2' }] },
    { skus: [milk], removed: [] },
    { skus: [milk], cashier: '7' },
    { skus: [milk], quest_id: 'another' },
  ]) {
    // The cases share one order, so each refusal must also leave it open for the next; the missing
    // invoice afterwards shows that none was recorded.
    expect((await publish(body)).status).toBe(400);
  }
  expect(invoice()).toBeUndefined();
});

test('accepts a second final order only if just the cash register changed', async () => {
  const { publish, invoice } = orderWith();
  const refusal = { message: 'Order already in FINAL status' };
  await publish({ skus: [milk], cashier: 7 });

  expect((await publish({ skus: [milk], cashier: 7 })).body).toEqual(refusal);
  // The register changes here too, from 7 to 8, but the lines go from one to none, which is enough
  // for a refusal.
  expect((await publish({ skus: [], cashier: 8 })).body).toEqual(refusal);
  // Same lines, with the register going from 7 to null: null is a valid value that counts as a
  // change, and the stored invoice takes it over.
  expect((await publish({ skus: [milk], cashier: null })).status).toBe(200);
  expect(invoice()).toMatchObject({ lines: [milk], cashier: null });
});

test("bills a related product once, and builds the client's order from the invoice", async () => {
  const { task, publish } = orderWith();
  const { auth } = await logIn(backend, '+525510000001');
  const water = { sku: skus.water, quantity: 1.5, status: 'PERSISTENT' };
  // Both entries mean water, one by its own SKU and one by the alternate code. The client's order
  // must show 1.5 as 1500, not 3000 for the two, and leave out the removed milk.
  await publish({
    skus: [
      { ...water, meta: { scannedSku: alternateCodes.water } },
      { ...water, sku: alternateCodes.water },
    ],
    removed: [{ ...milk, quantity: 0 }],
  });

  const path = `/api/quorvi/external-order?order_id=${task.pickingAndDelivery?.externalOrderId}`;
  const { body } = await sendRequest(backend, 'GET', path, { auth });
  expect(body).toEqual({
    order: { entries: [{ upc: skus.water, quantity: 1500, unitPrice: expect.any(Number) }] },
  });
});

test('refuses a VTEX order with each queued status in turn', async () => {
  const { task, publish, invoice } = orderWith({ vtex: true });
  const body = { questId: task.id, statuses: ['TASK_AUDITED', 'TASK_INVOICED'] };
  await sendRequest(backend, 'POST', '/dev/vtex', { body });

  // Each publish uses up one queued status. TASK_AUDITED leaves no invoice, while TASK_INVOICED
  // leaves one holding the milk line.
  expect((await publish({ skus: [milk] })).body.status).toBe('TASK_AUDITED');
  expect(invoice()).toBeUndefined();
  expect((await publish({ skus: [milk] })).body.status).toBe('TASK_INVOICED');
  expect(invoice()?.lines).toEqual([milk]);
});
