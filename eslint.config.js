import tseslint from 'typescript-eslint';
import { arrows, circles } from './tools/import-rules.mjs';

export default tseslint.config(
  { ignores: ['walks/tmp-*', 'www/', '.dev/', '.angular/', 'node_modules/', 'src/assets/'] },
  ...tseslint.configs.recommended,
  {
    files: ['**/*.ts'],
    languageOptions: { parserOptions: { project: ['./tsconfig.spec.json', './tsconfig.node.json'] } },
    rules: {
      '@typescript-eslint/no-floating-promises': ['error', { ignoreVoid: true }],
      '@typescript-eslint/no-empty-object-type': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
    },
  },
  {
    files: ['**/*.ts', '**/*.mjs', '**/*.js'],
    plugins: { house: { rules: { arrows, circles } } },
    rules: {
      'house/arrows': 'error',
      'house/circles': 'error',
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'prefer-const': 'error',
    },
  },
  {
    files: ['src/**/*.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'AssignmentExpression > MemberExpression.left[property.name=/^on(load|loadend|error|message)$/]',
          message: 'Use addEventListener: pages don’t notice what such a handler changes (see src/index.html).',
        },
      ],
    },
  },
);
