import { createServer } from 'node:net';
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
