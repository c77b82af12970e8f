import type { Plugin } from 'vite';

/** What every player loads between "Start" and the main page with its idle fight. */
const firstNeeded = [
  'src/game.ts',
  'src/d3/res/preloadResBusiness.ts',
  'src/d3/ui/code.ts',
  'src/platform/web/stage3d.ts',
  'src/ui/loadViews.ts',
  'src/ui/main/pageMainCmd.ts',
  'src/ui/main/city/newMainCity.ts',
  'src/fight/code.ts',
  'src/ui/features/battle/offerBattlePage.ts',
];

/** Names that code in the built page, which fetches it while the login screen waits: all at once, and none of it runs. */
export function codeAhead(): Plugin {
  let base = '/';
  return {
    name: 'code-ahead',
    configResolved(config) {
      base = config.base;
    },
    transformIndexHtml: {
      order: 'post',
      handler(_page, { bundle, path }) {
        if (!bundle || path !== '/index.html') return;
        const files = new Set<string>();
        const need = (file: string) => {
          const chunk = bundle[file];
          if (files.has(file) || chunk?.type !== 'chunk') return;
          files.add(file);
          chunk.imports.forEach(need);
        };
        for (const source of firstNeeded) {
          const chunk = Object.values(bundle).find(
            made => made.type === 'chunk' && made.moduleIds.some(id => id.endsWith(source)),
          );
          if (!chunk) throw new Error(`${source} is not part of the game any more`);
          need(chunk.fileName);
        }
        return [...files].map(file => ({
          tag: 'link',
          attrs: { 'data-ahead': true, crossorigin: true, href: base + file },
          injectTo: 'body' as const,
        }));
      },
    },
  };
}
