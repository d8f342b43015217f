// Installs the packages, builds the web app and serves it from the stand-in backend.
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
// Ctrl+C signals both processes; this one stays until the backend has exited.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => backend.kill(signal));
