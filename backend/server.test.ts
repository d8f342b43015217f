/** @jest-environment-options {"customExportConditions": ["node"]} */
import { connect, createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { WebSocket } from 'ws';
import { startBackend } from './server';
import { logIn, sendRequest } from './testing';

/** The addresses that "localhost" may resolve to on this machine. */
const ownAddresses = Object.values(networkInterfaces())
  .flatMap((addresses) => addresses ?? [])
  .filter(({ internal, address }) => internal && !address.startsWith('fe80'))
  .map(({ address }) => address);

// Each run occupies a port on one internal address, IPv4 or IPv6, and asks the backend for that
// same port. A higher port in the result shows that it moved on.
test.each(ownAddresses)('tries the next port when one is in use on %s', async (host) => {
  const other = createServer();
  const port = await new Promise<number>((resolve) => {
    // Port 0 lets the system choose a free port, whose number is known only once the server
    // listens.
    other.listen(0, host, () => {
      const address = other.address();
      resolve(typeof address === 'object' && address ? address.port : 0);
    });
  });
  const backend = await startBackend({ port, quiet: true });
  // Both servers are closed before the assertion, so a failing one leaves neither open.
  await backend.close();
  other.close();
  expect(backend.port).toBeGreaterThan(port);
});

test.each([
  [undefined, false],
  ['0.0.0.0', true],
])('with the host %s, other addresses are served: %s', async (host, isServed) => {
  const backend = await startBackend({ host, quiet: true });
  const { address = '127.0.0.2' } =
    Object.values(networkInterfaces())
      .flat()
      .find((candidate) => candidate?.family === 'IPv4' && !candidate.internal) ?? {};
  // An error also resolves the promise, so an unserved address gives false instead of a rejection.
  const connected = await new Promise<boolean>((resolve) => {
    const socket = connect(backend.port, address, () => socket.end(() => resolve(true)));
    socket.once('error', () => resolve(false));
  });
  await backend.close();
  expect(connected).toBe(isServed);
});

// Each row holds the bound address, the Host header, the Origin header and the expected outcome.
test.each([
  ['127.0.0.1', 'localhost:4000', undefined, true],
  // Metro serves the app from another port.
  ['127.0.0.1', 'localhost:4000', 'http://localhost:8081', true],
  ['127.0.0.1', '10.0.2.2:4000', 'http://10.0.2.2:4000', true],
  ['127.0.0.1', 'localhost:4000', 'http://10.0.2.2:4000', false],
  ['127.0.0.1', 'localhost:4000', 'https://localhost.shop.example', false],
  // A sandboxed frame, which any site can open.
  ['127.0.0.1', 'localhost:4000', 'null', false],
  // DNS rebinding
  ['127.0.0.1', 'shop.example:4000', undefined, false],
  ['127.0.0.1', 'shop.example:4000', 'http://shop.example:4000', false],
  ['0.0.0.0', '192.168.1.20:4000', 'http://192.168.1.20:4000', true],
])('on %s, a request to %s from %s is served: %s', async (address, host, origin, isServed) => {
  const backend = await startBackend({ host: address, quiet: true });
  const { userId, auth } = await logIn(backend, '+525510000001');
  // An undefined origin leaves the header out altogether instead of sending an empty one.
  const headers = { host, ...(origin && { origin }) };
  const { status } = await sendRequest(backend, 'GET', '/dev/world', { headers });

  // The socket takes the bare token in its query, so the `Bearer ` prefix is cut off.
  const query = `userId=${userId}&token=${auth.replace('Bearer ', '')}`;
  const socketUrl = `${backend.url.replace('http', 'ws')}/comms/socket/websocket?${query}`;
  const socket = new WebSocket(socketUrl, { headers });
  const connected = await new Promise((resolve) => {
    socket.once('open', () => resolve(true));
    socket.once('error', () => resolve(false));
  });
  await backend.close();
  // HTTP and sockets must agree: a served row gives [200, true], a refused one [403, false].
  expect([status, connected]).toEqual([isServed ? 200 : 403, isServed]);
});
