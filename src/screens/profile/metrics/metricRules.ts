/** Each has the texts `<key>_title` and `<key>_description`. */
const METRIC_KEYS = [
  'quest_complete_before_delivery_window_end_time_rate',
  'quest_complete_before_pickup_window_end_time_rate',
  'quest_reserve_start_rate',
  'quest_start_abort_rate',
  'quest_start_before_delivery_window_end_time_rate',
  'quest_start_before_pickup_window_end_time_rate',
  'quest_start_soft_reject_rate',
  'quest_start_submit_rate',
  'quest_submit_before_delivery_window_end_time_rate',
  'quest_submit_before_pickup_window_end_time_rate',
  'quest_submit_complete_rate',
] as const;

const METRICS_PER_PAGE = 3;

/** Ratios, where 1 is 100 %, as numbers or numeric strings. */
type MetricsEntry = Record<string, unknown>;

export type UserMetrics = { metrics?: (MetricsEntry | null)[] | null };

/** `value` is in whole percent. */
export type MetricItem = { label: (typeof METRIC_KEYS)[number]; value: string };

/** The known metrics, in the backend's order. The number 0 means "no data"; the string "0" is 0 %. */
export const metricItemsOf = (entry: MetricsEntry): MetricItem[] =>
  Object.entries(entry).flatMap(([key, value]) => {
    const label = METRIC_KEYS.find((known) => known === key);
    const ratio = value ? parseFloat(String(value)) : NaN;
    return label && Number.isFinite(ratio) ? [{ label, value: (ratio * 100).toFixed(0) }] : [];
  });

export const pagesOf = (items: MetricItem[]): MetricItem[][] =>
  Array.from({ length: Math.ceil(items.length / METRICS_PER_PAGE) }, (_, page) =>
    items.slice(page * METRICS_PER_PAGE, (page + 1) * METRICS_PER_PAGE),
  );
