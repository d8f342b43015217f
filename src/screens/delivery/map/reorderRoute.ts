import { pause } from '@/lib/pause';
import { type Quest } from '@/model/Quest';
import { tracker } from '@/platform/tracking/tracker';
import { linkStops, sortStops } from '@/services/batch/stops';
import { getBGLocationExtras } from '@/services/location/locationExtras';

/** Lets the drop animation finish before the rows are renumbered. */
const SORT_DELAY_MS = 200;
const LINK_DELAY_MS = 200;
const EXTRAS_DELAY_MS = 300;

/** Stores the new order of stops. Runs to its end even if the screen closes meanwhile. */
export async function reorderRoute(route: readonly Quest[]): Promise<void> {
  await pause(SORT_DELAY_MS);
  sortStops(route);

  await pause(LINK_DELAY_MS);
  linkStops(route);

  await pause(EXTRAS_DELAY_MS);
  try {
    tracker.setExtras(getBGLocationExtras());
  } catch {
    // The next refresh of the task list sets them again.
  }
}
