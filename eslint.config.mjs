/*
 * Sets the lint rules as a list of configurations in which, for a file that several entries match,
 * a later entry's options for a rule replace the earlier ones. The recommended sets come first,
 * then the rules for the whole project. Narrower blocks follow for app and development code, for
 * screens, and for scripts and tests that run under Node, which get their globals named and may
 * print and use require().
 */
import js from '@eslint/js';
import reactHooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';

/**
 * Matches a label written directly on an element named exactly Image: `<Image
 * accessibilityLabel="Ring" />` is reported, `<Animated.Image>` and spread props are not. It is a
 * constant because the block for screens sets no-restricted-syntax again, which replaces the whole
 * list; left out there, screens would lose this check.
 */
const NAMED_IMAGE = {
  selector: 'JSXOpeningElement[name.name="Image"] > JSXAttribute[name.name="accessibilityLabel"]',
  message: "Browsers can't read it out until the picture has come: use SpokenImage.",
};

/**
 * Keep the order: a block moved above the general one would have its options for the same rule
 * overridden. The first entry holds nothing but `ignores`, which takes those folders out of the
 * whole run; beside other keys, `ignores` limits only its own block. The rule on floating promises
 * needs type information, hence projectService in its block.
 */
export default tseslint.config(
  { ignores: ['node_modules', 'dist', 'android', 'ios', '.expo', 'expo-env.d.ts'] },
  js.configs.recommended,
  ...tseslint.configs.recommended,
  {
    plugins: { 'react-hooks': reactHooks },
    rules: {
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      'no-restricted-properties': [
        'error',
        ...['FlatList', 'SectionList'].map((property) => ({
          object: 'Animated',
          property,
          message: "Browsers don't get it: see metro.config.js.",
        })),
      ],
      'no-restricted-syntax': ['error', NAMED_IMAGE],
      curly: ['error', 'all'],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'no-console': ['error', { allow: ['debug', 'warn', 'error'] }],
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      // Pictures and sounds are taken with require(), as the bundler wants it.
      '@typescript-eslint/no-require-imports': [
        'error',
        { allow: ['\\.(wasm|png|jpg|wav|mp3|ttf|otf)$'] },
      ],
    },
  },
  {
    // Work that nobody waits for is `inBackground`, or `void` where it can't fail.
    files: ['App/**/*.{ts,tsx}', 'dev/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: { '@typescript-eslint/no-floating-promises': 'error' },
  },
  {
    files: ['App/**/*.{ts,tsx}', 'dev/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*', 'App/core/common/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          name: 'react-native',
          importNames: ['Dimensions', 'useWindowDimensions'],
          message: 'Pages are narrower than a window with a notch at its side: see windowSize.ts.',
        },
      ],
    },
  },
  {
    // Nobody would ever hear of a fault that a screen swallows. No refusal is reported.
    files: ['App/**/*Screen.tsx'],
    rules: {
      'no-restricted-syntax': [
        'error',
        NAMED_IMAGE,
        ...[
          'CatchClause[param=null]',
          'CallExpression[callee.property.name="catch"] > ArrowFunctionExpression[params.length=0]',
        ].map((selector) => ({ selector, message: 'Hand the failure to reportFault.' })),
      ],
    },
  },
  {
    files: ['**/*.{js,cjs,mjs}', 'scripts/**', 'marketplace/**', 'journeys/**', 'bench/**'],
    languageOptions: {
      globals: Object.fromEntries(
        [
          '__DEV__',
          'globalThis',
          'process',
          'console',
          'module',
          'exports',
          'require',
          '__dirname',
          'URL',
          'fetch',
          'FormData',
          'AbortController',
          'setTimeout',
          'clearTimeout',
          'setInterval',
          'clearInterval',
          'Buffer',
          'performance',
          'document',
          'localStorage',
          'window',
          'AbortSignal',
          'PerformanceObserver',
          'requestAnimationFrame',
        ].map((name) => [name, 'readonly']),
      ),
    },
    rules: { 'no-console': 'off', '@typescript-eslint/no-require-imports': 'off' },
  },
);
