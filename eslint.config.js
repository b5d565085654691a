import { dirname, relative, resolve } from 'node:path';
import tseslint from 'typescript-eslint';

const root = import.meta.dirname;

/** The room that a file under src/ belongs to: core, framework, theme, app, or a feature (citygame has several). */
function room(path) {
  const [first, second] = path.split('/');
  return first === 'citygame' ? `${first}/${second}` : first;
}

/** Arrows point one way: core ← framework ← features ← app. Features meet through their index.ts. */
const arrows = {
  create(context) {
    const file = relative(root, context.filename);
    const check = node => {
      const source = node.source?.value;
      if (typeof source !== 'string' || !source.startsWith('.')) return;
      const target = relative(root, resolve(dirname(context.filename), source));
      const refuse = message => context.report({ node, message });
      if (!file.startsWith('src/')) {
        if (file.startsWith('sandbox/') && target.startsWith('src/') && !target.startsWith('src/core/'))
          refuse('The sandbox shares only the contract in src/core with the app.');
        return;
      }
      if (!target.startsWith('src/')) {
        if (!target.endsWith('.json')) refuse('The app imports nothing from outside src/.');
        return;
      }
      const from = room(file.slice(4));
      const to = room(target.slice(4));
      if (from === to || from === 'app' || from === 'main.ts' || to === 'core' || to === 'assets') return;
      if (from === 'core') refuse('core imports nothing above it.');
      else if (to === 'framework' || to === 'theme') return;
      else if (from === 'framework' || from === 'theme') refuse(`${from} imports no feature.`);
      else if (to === 'app') refuse('Features don’t know the app that holds them.');
      else if (target !== `src/${to}` && target !== `src/${to}/index`) refuse(`Use ${to} through its index.ts.`);
    };
    return {
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
    };
  },
};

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
    plugins: { house: { rules: { arrows } } },
    rules: { 'house/arrows': 'error', eqeqeq: ['error', 'always', { null: 'ignore' }], 'prefer-const': 'error' },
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
