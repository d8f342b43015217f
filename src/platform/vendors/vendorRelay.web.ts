import { backendOrigin } from '@/platform/network/origin';

/**
 * Some services have a client for phones only. In the browser the backend is told what a phone
 * would have sent to them.
 */
export function relayVendorCall(service: string, what: string, body: object): void {
  fetch(`${backendOrigin}/outside/${service}/${what}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
    keepalive: true,
  }).catch(() => {});
}
