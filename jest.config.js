// A worker's time is never that of the backend, so it is not that of the tests either.
process.env.TZ = 'America/Mexico_City';

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  // The first run after an install compiles the toolkit.
  testTimeout: 30_000,
  testMatch: ['<rootDir>/(src|backend)/**/*.test.{ts,tsx}'],
  setupFiles: [
    'react-native-gesture-handler/jestSetup',
    './scripts/jest/browser.ts',
    './scripts/jest/native.ts',
  ],
  moduleNameMapper: {
    // The device is the browser's in tests: the phone's modules need a phone.
    '^@/platform/(?!.*\\.types$)([^.]+)$': [
      '<rootDir>/src/platform/$1.web',
      '<rootDir>/src/platform/$1',
    ],
    '^@/(.*)$': '<rootDir>/src/$1',
    // For React Native these offer modules only, which Jest cannot load.
    '^(immer|react-redux)$': '<rootDir>/node_modules/$1/dist/cjs/index.js',
    '^supercluster$': '<rootDir>/node_modules/supercluster/dist/supercluster.js',
  },
};
