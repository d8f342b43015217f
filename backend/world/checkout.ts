import { badRequest, Refusal } from '../http/refusal';
import { type Json, record, text } from '../http/values';

/** The same in every store. The app's field takes three digits. */
export const cashierPin = '123';

/** Every status that VTEX reports for a refused final order; the last four let it through. */
export const vtexStatuses = [
  'TASK_AUDITED',
  'CHECK_PROMOTIONS',
  'TASK_SCHEDULED',
  'PICKING_STARTED',
  'TASK_CANCELLED',
  'TASK_INVOICED',
  'READY_FOR_PICKUP',
  'READY_FOR_DELIVERY',
  'AT_CASHIER',
];
const invoicedStatuses = vtexStatuses.slice(-4);

const lineStatuses: unknown[] = ['PERSISTENT', 'INCREASE', 'DECREASE', 'NEW', 'REPLACE'];

type InvoiceLine = { sku: string; quantity: number };

type Invoice = {
  lines: InvoiceLine[];
  /** The cash register: null for the e-commerce one, absent if the app did not say. */
  cashier?: number | null;
  /** The final order as the app sent it. */
  body: Json;
};

function linesOf(value: unknown, name: string): (Json & InvoiceLine)[] {
  if (!Array.isArray(value)) throw badRequest(`${name} must be a list`);
  return value.map(record).map((line) => {
    const { sku, quantity } = line;
    if (typeof sku !== 'string' || !sku || typeof quantity !== 'number' || quantity < 0) {
      throw badRequest(`Each line of ${name} needs a sku and a quantity`);
    }
    return { ...line, sku, quantity };
  });
}

/** Validates a final order in any of its three forms. */
function toInvoice(questId: string, body: Json): Invoice {
  if (body.quest_id !== questId) throw badRequest('quest_id does not belong to this order');
  const skus = linesOf(body.skus, 'skus');
  if ('removed' in body) {
    linesOf(body.removed, 'removed');
    if (!skus.every(({ status }) => lineStatuses.includes(status))) {
      throw badRequest('Each line of skus needs a status');
    }
  }
  const cashier = body.cashier as Invoice['cashier'];
  if (cashier !== undefined && cashier !== null && !Number.isInteger(cashier)) {
    throw badRequest('cashier must be an integer');
  }
  // A product scanned under another code is billed with the line that it stands for.
  const scanned = new Set(skus.map(({ meta }) => text(record(meta).scannedSku)).filter(Boolean));
  const lines = skus
    .filter(({ sku, quantity, meta }) => quantity > 0 && (meta || !scanned.has(sku)))
    .map(({ sku, quantity }) => ({ sku, quantity }));
  return { lines, cashier, body };
}

/** Final orders. */
export class Checkout {
  /** By task id. */
  readonly invoices = new Map<string, Invoice>();
  /** The statuses with which VTEX refuses an order's next final orders, by task id. */
  readonly vtexQueue = new Map<string, string[]>();

  publish(questId: string, body: Json): void {
    const invoice = toInvoice(questId, body);
    const status = this.vtexQueue.get(questId)?.shift();
    if (status) {
      if (invoicedStatuses.includes(status)) this.invoices.set(questId, invoice);
      throw new Refusal(409, { status, message: `Order is in status ${status}` });
    }
    const previous = this.invoices.get(questId);
    if (previous && !changesOnlyCashier(previous, invoice)) {
      throw new Refusal(409, { message: 'Order already in FINAL status' });
    }
    this.invoices.set(questId, invoice);
  }
}

const changesOnlyCashier = (before: Invoice, after: Invoice) =>
  before.cashier !== after.cashier && JSON.stringify(before.lines) === JSON.stringify(after.lines);
