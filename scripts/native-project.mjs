// Runs `expo prebuild` on a temporary copy of the app, to catch a broken permission, config plugin or
// native module without Xcode or the Android SDK.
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

const read = (path) => readFileSync(join(copy, path), 'utf8');

const run = (script, args, output) =>
  spawnSync(process.execPath, [join(root, 'node_modules', script), ...args], {
    cwd: copy,
    env: environment,
    encoding: 'utf8',
    stdio: ['ignore', output, 'inherit'],
  });

/** Google Play accepts these only from apps that cannot do without them. */
const restricted = /"android\.permission\.(READ_MEDIA_(IMAGES|VIDEO)|SYSTEM_ALERT_WINDOW)"/;

function findRestrictedPermissions() {
  const declared = read('android/app/src/main/AndroidManifest.xml').match(
    /<uses-permission[^>]*>/g,
  );
  return declared.filter((tag) => restricted.test(tag) && !tag.includes('tools:node="remove"'));
}

/** What Gradle or `pod install` is told to link, and to build from source. */
const autolinking = (os) =>
  run(
    'expo-modules-autolinking/bin/expo-modules-autolinking.js',
    ['resolve', '--json', '-p', os],
    'pipe',
  ).stdout;

const picker = 'node_modules/expo-image-picker/ios';
const udp = 'node_modules/react-native-udp/android/src/main/java/com/tradle/react';

/** `docs/architecture.md` says what each of these settings and patches works around. */
function findMissingSettings() {
  const [, postInstall = ''] = read('ios/Podfile').split('post_install do |installer|');
  const apple = autolinking('apple');
  const activity = read('android/app/src/main/java/app/quorvi/worker/MainActivity.kt');
  return [
    [read('android/gradle.properties'), 'jvmargs=-Xmx4096m -XX:MaxMetaspaceSize=1536m'],
    [autolinking('android'), 'ExpoWorkaroundsPackage'],
    [activity, 'if (savedInstanceState != null || isFromRecents) intent.data = null'],
    [activity, 'if (intent.data != null) setIntent(intent)'],
    [postInstall, "(installer, '-Wno-error=incompatible-pointer-types')"],
    [apple, '"podName":"KeyboardManager"'],
    [apple, '"buildFromSource":["expo-image-picker"]'],
    [read(`${picker}/MediaHandler.swift`), 'if options.mediaTypes.contains(.livePhotos) &&'],
    [read(`${udp}/UdpReceiverTask.java`), 'didReceiveError(rte.toString())'],
  ]
    .filter(([text, setting]) => !text.includes(setting))
    .map(([, setting]) => setting);
}

const { status } = run('expo/bin/cli', ['prebuild', '--no-install'], 'inherit');
const found = status === 0 ? findRestrictedPermissions() : [];
const missing = status === 0 ? findMissingSettings() : [];
rmSync(copy, { recursive: true, force: true });
if (found.length > 0) console.error(`Google Play would refuse the app: ${found.join(', ')}`);
if (missing.length > 0) console.error(`The native projects lack: ${missing.join(', ')}`);
process.exit(found.length + missing.length > 0 ? 1 : (status ?? 1));
