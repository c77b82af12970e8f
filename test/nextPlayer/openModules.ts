/*
 * Appends to each TypeScript module under `src` a line that enters its top-level variables and
 * classes in the global map `openedModules`, by path.
 */
import { relative } from 'node:path';
import type { Plugin } from 'vite';

/** Lets tests read the variables of the client's modules: see `modules` in `clientState.ts`. */
export function openModules(): Plugin {
  // `post` lets this run once the types are stripped, since `this.parse` reads JavaScript.
  return {
    name: 'open-modules',
    enforce: 'post',
    transform(code, id) {
      const file = relative('src', id.split('?')[0]);
      if (file.startsWith('..') || !file.endsWith('.ts')) return;
      const names = this.parse(code).body.flatMap(statement => {
        const declared =
          statement.type === 'ExportNamedDeclaration' ? (statement.declaration ?? statement) : statement;
        if (declared.type === 'ClassDeclaration') return declared.id ? [declared.id.name] : [];
        if (declared.type !== 'VariableDeclaration') return [];
        return declared.declarations.flatMap(one => (one.id.type === 'Identifier' ? [one.id.name] : []));
      });
      // Getters read a variable anew each time, so a `let` that is reassigned later shows its
      // current value.
      const variables = names.map(name => `get ${name}() { return ${name}; }`).join(', ');
      const note = `(globalThis.openedModules ??= new Map()).set(${JSON.stringify(file)}, { ${variables} });`;
      return { code: `${code}\n${note}`, map: null };
    },
  };
}
