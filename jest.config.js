const preset = require('jest-expo/jest-preset');

// Workers are never in the backend's time zone, so the tests are not either.
process.env.TZ = 'America/Mexico_City';

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  // Generous: it only bounds a failure. The first run after an install transpiles React Native.
  testTimeout: 300_000,
  testMatch: ['<rootDir>/(src|backend)/**/*.test.{ts,tsx}'],
  setupFiles: [
    'react-native-gesture-handler/jestSetup',
    './scripts/jest/browser.ts',
    './scripts/jest/native.ts',
    './scripts/jest/testingLibrary.ts',
    './src/testing/network.ts',
  ],
  testEnvironment: './scripts/jest/environment.js',
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    // @noble/hashes ships only ES modules.
    pattern.replace('(?!(', '(?!(@noble/hashes|'),
  ),
  moduleNameMapper: {
    // Tests use the web implementations of the device layer; the native ones need a phone.
    '^@/platform/(?!.*\\.types$)([^.]+)$': [
      '<rootDir>/src/platform/$1.web',
      '<rootDir>/src/platform/$1',
    ],
    '^@/(.*)$': '<rootDir>/src/$1',
    // Under React Native's export conditions these resolve to ES modules, which Jest cannot load.
    '^(immer|react-redux)$': '<rootDir>/node_modules/$1/dist/cjs/index.js',
    '^supercluster$': '<rootDir>/node_modules/supercluster/dist/supercluster.js',
  },
};
