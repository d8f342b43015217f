import { code128 } from '../../src/app-components/products/code128';
import type { Coordinates } from '../../src/model/wire';
import { places } from '../world/city';
import type { Task } from '../world/defaultTasks';
import { page } from '../world/pages';
import type { World } from '../world/world';
import { VISIT_POSITION_KEY } from './visit';

/** Blank modules on each side of a barcode, without which scanners miss it. */
const QUIET_ZONE = 12;

const escapeHtml = (text: string) => text.replace(/[<>&"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

function barcode(code: string): string {
  let x = QUIET_ZONE;
  const bars = (code128(code) ?? []).map((width, index) => {
    x += width;
    return index % 2 ? '' : `M${x - width} 0h${width}v40h-${width}z`;
  });
  const width = x + QUIET_ZONE;
  return `<svg viewBox="0 0 ${width} 40" width="${width * 2}"><path d="${bars.join('')}"/></svg>`;
}

function moveButton(label: string, point: Coordinates | null | undefined): string {
  if (!point) return '';
  const move = `localStorage.setItem('${VISIT_POSITION_KEY}', '${JSON.stringify(point)}')`;
  return `<button onclick="${escapeHtml(move)}">${escapeHtml(label)}</button> `;
}

function orderSection({ id, location, form, pickingAndDelivery: order }: Task): string {
  const lines = (form?.products ?? []).map(
    ({ sku, name }) =>
      `<details name="barcode"><summary>${escapeHtml(`${name} · ${sku}`)}</summary>${barcode(sku ?? '')}</details>`,
  );
  return `<h2>${escapeHtml(id)}</h2>
    ${moveButton('Go to the store', location)}
    ${moveButton(`Go to ${order?.customerInfo?.name}`, order?.dropOffLocation)}
    <p>${lines.join('')}</p>`;
}

/** The page `/dev`: a shelf and a street for somebody at a desk, above the `help` text. */
export function devPage(world: World, help: string): string {
  const orders = world.tasks
    .all()
    .filter(({ status, pickingAndDelivery }) => status === 'IN_PROGRESS' && pickingAndDelivery);
  const stores = places.map(({ store, location }) => moveButton(store.name ?? '', location));
  return page(
    'Stand-in backend',
    `<p>The buttons move the position of <a href="/visit" target="_blank">/visit</a> in this browser.
      Reload to see the barcodes of an order that was started since.</p>
    ${stores.join('')}${orders.map(orderSection).join('')}<pre>${escapeHtml(help)}</pre>`,
  );
}
