/*
 * Starts the backend from the command line and, unless `--quiet` is given, prints how to open the
 * app and log in. The flags are parsed while the module loads, so an unknown one throws before
 * `main` and its `catch` are reached.
 */
import { parseArgs } from 'node:util';
import { startBackend } from './server';
import { cashierPin } from './world/checkout';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4000' },
    host: { type: 'string' },
    dist: { type: 'string', default: 'dist' },
    quiet: { type: 'boolean', default: false },
  },
});

async function main() {
  const { host, dist, quiet } = values;
  // `parseArgs` yields only strings and booleans, hence the conversion of the port.
  const { url } = await startBackend({
    port: Number(values.port),
    host,
    dist,
    quiet,
    autoOfferOrders: true,
  });
  if (quiet) return;
  console.log(`
  Open     ${url}
           ${url}/visit at a desk: pretends a position in Mexico City and a camera
  Log in   country Mexico, number 5510000001
  Code     appears here when the app asks for it
  Cashier  PIN ${cashierPin}

  ${url}/dev moves the position of /visit, holds barcodes in front of its camera,
  and lists more workers and ways to play the other side.
`);
}

main().catch((error: unknown) => {
  console.error(error);
  // Sets the code without exiting at once, so pending output can still be written.
  process.exitCode = 1;
});
