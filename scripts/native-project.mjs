// Writes the native Android and iOS projects into a copy of the app, so that a permission or a plugin
// that is wrong shows without the vendors' toolchains. The project itself stays as it is.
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
