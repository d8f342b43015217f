// Everything that it takes to see the app: packages, the browser app, and the stand-in backend.
import { spawn, spawnSync } from 'node:child_process';
import { ensureInstalled, root } from './install.mjs';

ensureInstalled();
const build = spawnSync(process.execPath, [`${root}scripts/web-build.mjs`], { stdio: 'inherit' });
if (build.status !== 0) process.exit(build.status ?? 1);

const backend = spawn(
  process.execPath,
  ['--import', 'tsx', 'backend/main.ts', ...process.argv.slice(2)],
  { cwd: root, stdio: 'inherit' },
);
backend.on('exit', (code) => process.exit(code ?? 0));
// The terminal tells both processes to end; this one waits for the backend's goodbye.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => backend.kill(signal));
