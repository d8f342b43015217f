import { backendOrigin } from '@/platform/network/origin';

/**
 * Some vendors have only a native SDK. On the web their calls are posted to the backend instead.
 */
export function relayVendorCall(service: string, action: string, body: object): void {
  fetch(`${backendOrigin}/outside/${service}/${action}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
    keepalive: true,
  }).catch(() => {});
}
