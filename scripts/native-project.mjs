// Runs `expo prebuild` on a temporary copy of the app, to catch a broken permission or config plugin
// without Xcode or the Android SDK.
import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { environment, root } from './install.mjs';

const copy = mkdtempSync(join(tmpdir(), 'native-'));
const parts = ['app.config.ts', 'package.json', 'tsconfig.json', 'tsconfig.base.json', 'index.ts'];
for (const part of [...parts, 'src', 'resources', 'plugins', 'modules']) {
  cpSync(join(root, part), join(copy, part), { recursive: true });
}
symlinkSync(join(root, 'node_modules'), join(copy, 'node_modules'));
const { status } = spawnSync(
  process.execPath,
  [join(root, 'node_modules/expo/bin/cli'), 'prebuild', '--no-install'],
  { cwd: copy, env: environment, stdio: 'inherit' },
);
rmSync(copy, { recursive: true, force: true });
process.exit(status ?? 1);
