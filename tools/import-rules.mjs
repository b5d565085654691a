// Lint's rules of this house: which way imports may go.
import { existsSync, readFileSync } from 'node:fs';
import { dirname, relative, resolve } from 'node:path';
import ts from 'typescript';

const root = dirname(import.meta.dirname);

/** The room that a file under src/ belongs to: core, framework, theme, app, or a feature (citygame has several). */
function room(path) {
  const [first, second] = path.split('/');
  return first === 'citygame' ? `${first}/${second}` : first;
}

/** Arrows point one way: core ← framework ← features ← app. Features meet through their index.ts. */
export const arrows = {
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

/** By file, what it imports: types, `export … from` and imports at run time, too. Each file is read once a run. */
const imports = new Map();
function importsOf(file, text) {
  if (text !== undefined || !imports.has(file)) {
    const { importedFiles } = ts.preProcessFile(text ?? readFileSync(file, 'utf8'));
    const targetOf = name => [`${name}.ts`, `${name}/index.ts`].find(existsSync);
    const own = importedFiles.filter(({ fileName }) => fileName.startsWith('.'));
    const found = own.map(({ fileName, pos, end }) => ({
      pos,
      end,
      target: targetOf(resolve(dirname(file), fileName)),
    }));
    imports.set(
      file,
      found.filter(({ target }) => target),
    );
  }
  return imports.get(file);
}

/** The shortest way along imports from a file back to itself. */
function wayRound(file) {
  const cameFrom = new Map();
  const reached = [file];
  for (const from of reached) {
    for (const { target } of importsOf(from)) {
      if (target === file) {
        const way = [file];
        for (let at = from; at !== file; at = cameFrom.get(at)) way.unshift(at);
        return way;
      }
      if (cameFrom.has(target)) continue;
      cameFrom.set(target, from);
      reached.push(target);
    }
  }
  return undefined;
}

/** No file needs itself by way of others: each can be read, tested and moved with only what lies below it. */
export const circles = {
  create: ({ filename, sourceCode, report }) => ({
    Program() {
      const own = importsOf(filename, sourceCode.text); // an editor's text may be newer than the file
      const way = wayRound(filename);
      if (!way) return;
      const { pos, end } = own.find(({ target }) => target === way[0]);
      const loc = { start: sourceCode.getLocFromIndex(pos), end: sourceCode.getLocFromIndex(end) };
      const names = [filename, ...way].map(file => relative(root, file));
      report({ loc, message: `Imports go round in a circle: ${names.join(' → ')}` });
    },
  }),
};
