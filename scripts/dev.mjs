// Runs Metro's dev server for the web, with Fast Refresh, next to the stand-in backend.
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { ensureInstalled, environment, root } from './install.mjs';
import { linkKey } from './linkKey.mjs';

ensureInstalled();
const backend = spawn(process.execPath, ['--import', 'tsx', 'backend/main.ts'], {
  cwd: root,
  stdio: ['ignore', 'pipe', 'inherit'],
});
backend.on('exit', (code) => process.exit(code ?? 0));

/** Where the Roma store is. `/visit`, which pretends to be there, needs a build. */
const POSITION_HINT = `  Position in Chrome's DevTools, under "Sensors": 19.4187, -99.1608 is at a store`;

let app;
createInterface({ input: backend.stdout }).on('line', (line) => {
  const [address] = /http:\/\/localhost:\d+/.exec(line) ?? [];
  if (address) app ??= startApp(address);
  // The "Open" lines lead to the built app, not to the one with Fast Refresh.
  if (/^ *Open /.test(line)) return;
  console.log(/^ *http\S+\/visit /.test(line) ? POSITION_HINT : line);
});

function startApp(address) {
  const cli = join(root, 'node_modules/expo/bin/cli');
  const settings = { DEV_TOOLS: '1', BACKEND_URL: address, RSA_PRIVATE_KEY: linkKey(root) };
  const args = [cli, 'start', '--web', ...process.argv.slice(2)];
  const started = spawn(process.execPath, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...environment, ...settings },
  });
  started.on('exit', () => backend.kill());
  return started;
}

// Ctrl+C signals all three processes; this one stays until its children have exited.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => app?.kill(signal));
