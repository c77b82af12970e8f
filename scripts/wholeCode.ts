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
  return {
    name: 'whole-code',
    apply: 'build',
    enforce: 'pre',
    config: () => ({
      build: {
        modulePreload: {
          polyfill: false,
          resolveDependencies: (file, others, { hostType }) =>
            hostType === 'js' ? [...new Set([file, ...others])] : others,
        },
      },
    }),
    load: id => (id === '\0vite/preload-helper.js' ? helper : undefined),
    generateBundle(_options, bundle) {
      for (const file of Object.values(bundle)) if (file.type === 'chunk') file.code += codeEnd;
    },
  };
}
