import { type ExpoConfig } from 'expo/config';
import { type Settings } from './src/platform/settings.types';

const env = process.env;

/** A phone cannot reach the computer under "localhost", an Android emulator finds it here. */
const settings: Settings = {
  devTools: env.DEV_TOOLS === '1',
  backendUrl: env.BACKEND_URL ?? '',
};

const config: ExpoConfig = {
  name: 'Quorvi',
  slug: 'dovra',
  scheme: 'quorvi',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  ios: { bundleIdentifier: 'app.quorvi.worker', supportsTablet: false },
  android: { package: 'app.quorvi.worker' },
  web: { bundler: 'metro', output: 'single' },
  extra: settings,
};

export default config;
