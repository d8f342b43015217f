import { requireOptionalNativeModule } from 'expo';
import Constants from 'expo-constants';
import type { Settings } from './settings.types';

type AppConfig = { version?: string; extra?: Partial<Settings> };

/** What `app.config.ts` resolved for the installed build: JSON on Android, undefined in the browser. */
function readBuildConfig(): AppConfig | undefined {
  type ConstantsModule = { manifest?: string | AppConfig };
  const manifest = requireOptionalNativeModule<ConstantsModule>('ExponentConstants')?.manifest;
  return typeof manifest === 'string' ? (JSON.parse(manifest) as AppConfig) : manifest;
}

/**
 * An over-the-air update brings its own config. One that was exported without the build's variables
 * holds the defaults, which lead to the stand-in backend, so the build's config stays in force.
 */
function readConfig(): AppConfig {
  const running: AppConfig = Constants.expoConfig ?? {};
  const build = readBuildConfig();
  const isForeign = build?.extra && build.extra.environment !== running.extra?.environment;
  return isForeign ? build : running;
}

const config = readConfig();

/** The settings that `app.config.ts` resolved at build time. */
export const settings = (config.extra ?? {}) as Settings;

export const appVersion = config.version ?? '';
