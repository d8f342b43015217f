import { catalogueSkus, ean13, listedProduct } from './catalogue';
import { batchOf, buildOrder, type OrderOptions, type Task } from './defaultTasks';
import type { Line } from './orders';
import type { World } from './world';

const FIRST_ADDED_NUMBER = 700;

function nextNumbers(world: World, count: number): number[] {
  const taken = world.tasks.all().map(({ id }) => Number(/order-(\d+)$/.exec(id)?.[1] ?? 0));
  const last = Math.max(FIRST_ADDED_NUMBER, ...taken);
  return Array.from({ length: count }, (_, index) => last + 1 + index);
}

function register(world: World, task: Task): Task {
  for (const { comments: _, ...product } of task.form?.products ?? []) {
    const sku = product.sku ?? product.id;
    if (world.catalogue.has(sku)) continue;
    world.catalogue.set(sku, { stock: 25, possible_out_of_stock: false, ...product, sku });
  }
  world.tasks.add(task);
  return task;
}

/** Adds an open order for a test. Lines with an unknown SKU join the catalogue. */
export function addOrder(world: World, options: OrderOptions = {}): Task {
  const [number = 0] = nextNumbers(world, 1);
  return register(world, buildOrder(number, options, Date.now()));
}

/** Adds a batch with one order for each entry of `orders`; `shared` applies to all of them. */
export function addBatch(world: World, orders: OrderOptions[], shared: OrderOptions = {}): Task[] {
  const members = nextNumbers(world, orders.length).map((number, index) =>
    buildOrder(number, { ...shared, ...orders[index] }, Date.now()),
  );
  return batchOf(members).map((task) => register(world, task));
}

/** Any number of distinct lines, all in stock: the catalogue's products under new SKUs. */
export const manyLines = (count: number): Line[] =>
  Array.from({ length: count }, (_, index) => {
    const model = listedProduct(catalogueSkus[index % catalogueSkus.length] ?? '');
    const sku = ean13(String(750200000000 + index));
    const attributes = { ...model?.attributes, upc: sku, alternateIds: [] };
    return { ...model, id: sku, sku, attributes, quantity: 1 + (index % 3) };
  });
