import { existsSync, readdirSync } from 'node:fs';
import tseslint from 'typescript-eslint';
import importX from 'eslint-plugin-import-x';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import reactHooks from 'eslint-plugin-react-hooks';

/** Each folder of `src` may import from those above it in this list, and from itself. */
const layers = [
  ['lib'],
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

const zones = layers.slice(0, -1).flatMap((names, level) =>
  names.map((name) => ({
    target: `./src/${name}`,
    from: [...layers.slice(level + 1).flat(), ...names.filter((other) => other !== name)].map(
      (other) => `./src/${other}`,
    ),
    message: level
      ? `From ${name}, import only ${layers.slice(0, level).flat().join(', ')}: move there what both need.`
      : `${name} knows no other folder: hand it what it needs.`,
  })),
);

/** A feature may import another one's `shared` folder; it reaches its screens by navigating. */
const features = existsSync('src/screens')
  ? readdirSync('src/screens', { withFileTypes: true }).filter((entry) => entry.isDirectory())
  : [];
for (const { name } of features) {
  zones.push({
    target: `./src/screens/${name}`,
    from: './src/screens',
    except: [`./${name}`, ...features.map((other) => `./${other.name}/shared`)],
    message: "Navigate to another feature's screens; import only from its shared/ folder.",
  });
}

// The indexes re-export whole kits: a screen that imported one would bundle all of it.
const kitIndexes = ['@/components', '@/app-components'].flatMap((kit) =>
  [kit, `${kit}/index`].map((name) => ({
    name,
    message: 'Import the file that defines it.',
  })),
);

export default tseslint.config(
  { ignores: ['node_modules', 'dist', 'android', 'ios', 'test-results', 'playwright-report'] },
  ...tseslint.configs.recommended,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { 'import-x': importX },
    settings: {
      'import-x/resolver-next': [createTypeScriptImportResolver({ project: './tsconfig.json' })],
    },
    rules: {
      'import-x/no-restricted-paths': ['error', { zones }],
      'import-x/no-duplicates': 'error',
      'import-x/order': [
        'error',
        {
          groups: ['builtin', 'external', 'internal', ['parent', 'sibling', 'index']],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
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
    files: ['index.ts', '{src,backend,e2e,scripts}/**/*.{ts,tsx}'],
    languageOptions: {
      parserOptions: { project: './tsconfig.lint.json', tsconfigRootDir: import.meta.dirname },
    },
    rules: { '@typescript-eslint/no-floating-promises': 'error' },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    plugins: { 'react-hooks': reactHooks },
    rules: { 'react-hooks/rules-of-hooks': 'error', 'react-hooks/exhaustive-deps': 'error' },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    settings: { 'import-x/extensions': ['.ts', '.tsx'] },
    rules: {
      // Type-only and lazy imports do not count: neither runs when a module loads.
      'import-x/no-cycle': [
        'error',
        { ignoreExternal: true, allowUnsafeDynamicCyclicDependency: true },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/platform/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              group: ['expo-*', '!expo-status-bar', '@react-native-community/*'],
              message: 'Ask the module of that capability in src/platform, or add one there.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.test.{ts,tsx}'],
    rules: { '@typescript-eslint/no-restricted-imports': ['error', { paths: kitIndexes }] },
  },
  {
    // The two indexes also re-export views that features own.
    files: ['src/components/index.ts', 'src/app-components/index.ts'],
    rules: { 'import-x/no-restricted-paths': 'off' },
  },
  {
    files: ['**/*.{js,mjs,cjs}'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
);
