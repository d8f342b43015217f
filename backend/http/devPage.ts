/*
 * Renders an HTML page of buttons that steer the /visit page in the same browser. Each button
 * carries a key and a JSON value in data attributes; one click listener writes them to
 * localStorage and shows a confirmation. The world supplies the orders and products, and the city
 * supplies the stores. Text is escaped where it enters the HTML, while markup built here is
 * inserted as it is.
 */
import { code128 } from '../../src/app-components/products/code128';
import type { OrderProduct } from '../../src/model/Product';
import type { Coordinates } from '../../src/model/wire';
import { places } from '../world/city';
import type { Task } from '../world/defaultTasks';
import { page } from '../world/pages';
import type { World } from '../world/world';
import { VISIT_BARCODE_KEY, VISIT_POSITION_KEY } from './visit';

/** Blank modules on each side of a barcode, without which scanners miss it. */
const QUIET_ZONE = 12;

/**
 * Quotes are included because the result also goes into double-quoted attributes, where JSON would
 * otherwise end the value early: " becomes &#34;.
 */
const escapeHtml = (text: string) => text.replace(/[<>&"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * The listener sits on the window, so it serves every button; closest() also catches clicks on the
 * barcode drawing inside one. Clicks elsewhere find no key and do nothing.
 */
const head = `<style>
  section { display: flex; flex-wrap: wrap; gap: 8px; margin: 8px 0; }
  section button { margin: 0; padding: 8px 12px; font-size: 14px; }
  section svg { display: block; margin: 4px auto; background: white; }
  output { position: sticky; top: 0; display: block; min-height: 24px; background: white; color: #0043fc; }
  pre { overflow-x: auto; }
</style>
<script>
  addEventListener('click', ({ target }) => {
    const { key, value, done } = target.closest('button')?.dataset ?? {};
    if (!key) return;
    localStorage.setItem(key, value);
    document.querySelector('output').value = done;
  });
  // An order may have been started in the other tab.
  document.addEventListener('visibilitychange', () => document.hidden || location.reload());
</script>`;

/** Passes `value` to `/visit`, then shows `done`. */
const visitButton = (html: string, key: string, value: object, done: string) =>
  `<button data-key="${key}" data-value="${escapeHtml(JSON.stringify(value))}" data-done="${escapeHtml(done)}">${html}</button>`;

function moveButton(place: string | null | undefined, point: Coordinates | null | undefined) {
  // Returning an empty string lets callers insert the result into a template without checking for
  // a missing customer or location.
  if (!place || !point) return '';
  // The label is escaped here because visitButton inserts its html unchanged. The confirmation is
  // passed raw, as visitButton escapes it; doing both would show the entities.
  return visitButton(`Go to ${escapeHtml(place)}`, VISIT_POSITION_KEY, point, `Now at ${place}.`);
}

function barcodeButton({ sku, name }: OrderProduct): string {
  let x = QUIET_ZONE;
  // The widths alternate between bar and space, starting with a bar, so only even indexes draw.
  // With widths 2, 1, 1 the bars start at 12 and 15, and x ends at 16. A sku that cannot be
  // encoded gives no bars.
  const bars = (code128(sku ?? '') ?? []).map((width, index) => {
    // x moves past the current element first, hence the x - width for its left edge.
    x += width;
    return index % 2 ? '' : `M${x - width} 0h${width}v40h-${width}z`;
  });
  // Must come after the map, which advances x. In the example above the total width is 16 + 12 =
  // 28.
  const [width, path] = [x + QUIET_ZONE, bars.join('')];
  const svg = `<svg viewBox="0 0 ${width} 40" width="${width}"><path d="${path}"/></svg>`;
  return visitButton(
    `${escapeHtml(name ?? '')}${svg}${escapeHtml(sku ?? '')}`,
    VISIT_BARCODE_KEY,
    { width, path },
    `${name} is in front of the camera for 15 seconds.`,
  );
}

/**
 * Customer and store buttons appear only when both a name and a position are known.
 */
function orderSection({ id, store, location, form, pickingAndDelivery: order }: Task): string {
  const customer = moveButton(order?.customerInfo?.name, order?.dropOffLocation);
  return `<h2>Order ${escapeHtml(order?.externalDeliveryId ?? id)}</h2>
    <section>${moveButton(store?.name, location)}${customer}</section>
    <section>${(form?.products ?? []).map(barcodeButton).join('')}</section>`;
}

/** The page `/dev`: a shelf and a street for somebody at a desk, above the `help` text. */
export function devPage(world: World, help: string): string {
  // Only orders already taken are shown; the second filter drops tasks without delivery data, such
  // as shelf audits.
  const orders = world.tasks
    .all()
    .filter(({ status }) => status === 'IN_PROGRESS' || status === 'RESERVED')
    .filter(({ pickingAndDelivery }) => pickingAndDelivery);
  const stores = places.map(({ store, location }) => moveButton(store.name, location));
  const products = [...world.catalogue.values()].map(barcodeButton);
  // The help text is plain text and is escaped; the sections are finished HTML and must not be.
  return page(
    'Stand-in backend',
    `${head}<p>The buttons act on <a href="/visit" target="_blank">/visit</a> in this browser: a place
      moves its position, and a barcode is held in front of its camera, so open the scanner first.
      Reload to see an order that was accepted since.</p>
    <output></output>
    ${orders.map(orderSection).join('')}
    <h2>Stores</h2><section>${stores.join('')}</section>
    <details><summary>All products, for replacements and additions</summary>
      <section>${products.join('')}</section></details>
    <pre>${escapeHtml(help)}</pre>`,
  );
}
