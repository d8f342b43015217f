// Runs `expo prebuild` on a temporary copy of the app, to catch a broken permission or config plugin
// without Xcode or the Android SDK.
import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { environment, root } from './install.mjs';

const copy = mkdtempSync(join(tmpdir(), 'native-'));
const parts = ['app.config.ts', 'package.json', 'tsconfig.json', 'tsconfig.base.json', 'index.ts'];
for (const part of [...parts, 'src', 'resources', 'plugins', 'modules']) {
  cpSync(join(root, part), join(copy, part), { recursive: true });
}
symlinkSync(join(root, 'node_modules'), join(copy, 'node_modules'));

/** Google Play accepts these only from apps that cannot do without them. */
const restricted = /"android\.permission\.(READ_MEDIA_(IMAGES|VIDEO)|SYSTEM_ALERT_WINDOW)"/;

function findRestrictedPermissions() {
  const manifest = readFileSync(join(copy, 'android/app/src/main/AndroidManifest.xml'), 'utf8');
  const declared = manifest.match(/<uses-permission[^>]*>/g);
  return declared.filter((tag) => restricted.test(tag) && !tag.includes('tools:node="remove"'));
}

const { status } = spawnSync(
  process.execPath,
  [join(root, 'node_modules/expo/bin/cli'), 'prebuild', '--no-install'],
  { cwd: copy, env: environment, stdio: 'inherit' },
);
const found = status === 0 ? findRestrictedPermissions() : [];
rmSync(copy, { recursive: true, force: true });
if (found.length > 0) console.error(`Google Play would refuse the app: ${found.join(', ')}`);
process.exit(found.length > 0 ? 1 : (status ?? 1));
