import type { Plugin } from 'vite';
import { codeEnd } from '../src/platform/web/codeEnd.ts';

/** What the builder puts around each `import()`. A build fails when it wants more of it. */
const helper = `
  import { importWhole } from '/src/platform/web/codeFiles.ts';
  export const __vitePreload = importWhole;
  export const __vitePreloadThunk = (...how) => importWhole(...how).then(thunk => thunk?.());
`;

/** Lets the game fetch all files of an `import()` before the browser runs any: see src/platform/web/codeFiles.ts. */
export function wholeCode(): Plugin {
  let isReplaced = false;
  return {
    name: 'whole-code',
    apply: (config, { command }) => command === 'build' && !config.build?.ssr,
    enforce: 'pre',
    config: () => ({
      build: {
        modulePreload: {
          polyfill: false,
          // In the page the import map comes last: what loads before it would miss its own imports.
          resolveDependencies: (file, others, { hostType }) =>
            hostType === 'js' ? [...new Set([file, ...others])] : [],
        },
      },
    }),
    load(id) {
      if (id !== '\0vite/preload-helper.js') return undefined;
      isReplaced = true;
      return helper;
    },
    generateBundle(_options, bundle) {
      if (!isReplaced) throw new Error('The builder keeps its helper for import() in another file now');
      for (const file of Object.values(bundle)) if (file.type === 'chunk') file.code += codeEnd;
    },
  };
}
