import tseslint from 'typescript-eslint';
import importX from 'eslint-plugin-import-x';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import reactHooks from 'eslint-plugin-react-hooks';

/** Each folder of `src` may import from those above it in this list, and from itself. */
const layers = [
  ['platform', 'model'],
  ['locales'],
  ['theme'],
  ['store'],
  ['services'],
  ['utils.ts'],
  ['app-components'],
  ['components'],
  ['screens'],
  ['app'],
];

const zones = layers.flatMap((names, level) =>
  names.map((name) => ({
    target: `./src/${name}`,
    from: [...layers.slice(level + 1).flat(), ...names.filter((other) => other !== name)].map(
      (other) => `./src/${other}`,
    ),
    message: `${name} stands above that folder and must not know it.`,
  })),
);

export default tseslint.config(
  { ignores: ['node_modules', 'dist', 'android', 'ios', 'test-results', 'playwright-report'] },
  ...tseslint.configs.recommended,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { 'import-x': importX, 'react-hooks': reactHooks },
    settings: {
      'import-x/resolver-next': [createTypeScriptImportResolver({ project: './tsconfig.json' })],
    },
    rules: {
      'import-x/no-restricted-paths': ['error', { zones }],
      'import-x/no-duplicates': 'error',
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true },
      ],
      'no-restricted-globals': ['error', { name: '__DEV__', message: 'Ask settings.devTools.' }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    // A feature's screens are reached by navigation, never by import.
    files: ['src/screens/**/*.{ts,tsx}'],
    rules: {
      'import-x/no-restricted-paths': [
        'error',
        {
          zones: [
            ...zones,
            { target: './src/screens', from: './src/app', message: 'Screens do not know the app.' },
          ],
        },
      ],
    },
  },
  {
    files: ['**/*.{js,mjs,cjs}'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
);
