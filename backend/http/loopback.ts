import type { IncomingHttpHeaders } from 'node:http';

export const isLoopback = (host: string) =>
  /^(localhost|127(\.\d+){3}|\[?::1\]?)(:\d+)?$/i.test(host);

/** How the Android emulator addresses the loopback interface of its host. */
const isEmulator = (host: string) => /^10\.0\.2\.2(:\d+)?$/.test(host);

/**
 * Whether the request comes from this machine, and not through the browser from some other site's
 * page. The `Host` is checked against DNS rebinding, where that page's own name resolves to
 * loopback and its requests are same-origin. Apps send no `Origin`, except for sockets.
 */
export function isFromThisMachine({ host = '', origin }: IncomingHttpHeaders): boolean {
  if (!isLoopback(host) && !isEmulator(host)) return false;
  const page = origin?.replace(/^https?:\/\//, '') ?? host;
  return page === host || isLoopback(page);
}
