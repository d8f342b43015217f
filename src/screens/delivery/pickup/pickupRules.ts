/*
 * Holds the pickup's rules as functions that read their arguments and change nothing. They choose
 * the product lines to show, sort a picker's notes into texts and photos, and compare the orders'
 * due times with the store's limit. The pickup screen and its hooks act on the results.
 */
import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { type FormSchema, type OrderProduct } from '@/model/Form';
import { type OrderDetail, type Quest } from '@/model/Quest';
import { settingAt } from '@/services/submission/taskSettings';

dayjs.extend(utc);

const parseProducts = (products: OrderProduct[]): OrderDetail[] =>
  products.map(({ name, quantity, attributes, image }) => ({
    aisle: attributes?.department,
    longName: name,
    shortName: name,
    quantity,
    unit: attributes?.units,
    sku: attributes?.upc,
    thumbnailUrl: image?.small,
  }));

/**
 * Products in the form win over those of the order; an empty list counts as having none.
 */
export const productLinesOf = (order: Quest, schema: FormSchema): OrderDetail[] =>
  schema.products?.length
    ? parseProducts(schema.products)
    : (order.pickingAndDelivery?.orderDetails ?? []);

type SplitEntry = { type?: string; title?: string; value?: unknown } | null;

/** What the picker of a split order left for the courier. */
export function pickerNotesOf(order: Quest) {
  // This data has no checked shape, so anything but an array becomes an empty list, and null or
  // mistyped entries are dropped one by one below.
  const data = order.pickingAndDelivery?.additionalData?.splittedData;
  const entries = Array.isArray(data) ? (data as SplitEntry[]) : [];
  return {
    texts: entries.flatMap((entry) =>
      entry?.type === 'TEXT_AREA' && typeof entry.value === 'string'
        ? { title: entry.title, text: entry.value }
        : [],
    ),
    photos: entries.flatMap((entry) =>
      entry?.type === 'IMAGE_LOADER' && Array.isArray(entry.value)
        ? { title: entry.title, uris: entry.value.filter((uri) => typeof uri === 'string') }
        : [],
    ),
  };
}

/**
 * Some stores add orders to a route until `deliveryTimeLimit` minutes before one is due. Counts the
 * orders that could still wait, and those that are past that point.
 */
export function departureTiming(selected: Quest, batch: readonly Quest[], now: number) {
  const { store } = selected.meta ?? {};
  const { ordersHandler, orderInjectionPickingSplit } = store ?? {};
  const limit = settingAt('deliveryTimeLimit', store, null);
  if (limit === null || !ordersHandler || !orderInjectionPickingSplit) return { early: 0, late: 0 };
  // The difference is cut to whole minutes, so 30 minutes 59 seconds gives 30. An order without an
  // end time gives NaN, which fails both comparisons and is counted as neither early nor late.
  const minutesLeft = batch.map(({ pickingAndDelivery }) =>
    dayjs.utc(pickingAndDelivery?.deliveryWindowEndTime ?? NaN).diff(now, 'minute'),
  );
  // An order exactly at the limit falls in neither group. A limit of 0 switches lateness off;
  // otherwise an order an hour overdue, at -60, would count.
  return {
    early: minutesLeft.filter((minutes) => minutes > limit).length,
    late: limit === 0 ? 0 : minutesLeft.filter((minutes) => minutes < limit).length,
  };
}
