import { connect, createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { startBackend } from './server';

/** The addresses that "localhost" may resolve to on this machine. */
const ownAddresses = Object.values(networkInterfaces())
  .flatMap((addresses) => addresses ?? [])
  .filter(({ internal, address }) => internal && !address.startsWith('fe80'))
  .map(({ address }) => address);

test.each(ownAddresses)('tries the next port when one is in use on %s', async (host) => {
  const other = createServer();
  const port = await new Promise<number>((resolve) => {
    other.listen(0, host, () => {
      const address = other.address();
      resolve(typeof address === 'object' && address ? address.port : 0);
    });
  });
  const backend = await startBackend({ port, quiet: true });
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
  const connected = await new Promise<boolean>((resolve) => {
    const socket = connect(backend.port, address, () => socket.end(() => resolve(true)));
    socket.once('error', () => resolve(false));
  });
  await backend.close();
  expect(connected).toBe(isServed);
});
