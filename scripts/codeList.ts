import { createHash } from 'node:crypto';
import type { Plugin } from 'vite';

/**
 * Lets a change rename the changed file of code alone: the others ask for it by a name that stays, and an import map in
 * the page says which file that is now. The map is long, so it comes behind what the player sees first. Being a script
 * within the page, it needs a policy that names its hash. No server could know that, so the page brings the policy for
 * its code along, and leaves it to the server's to say with whom it may talk.
 */
export function codeList(): Plugin {
  let base = '';
  return {
    name: 'code-list',
    apply: (config, { command }) => command === 'build' && !config.build?.ssr,
    config: () => ({
      build: {
        chunkImportMap: true,
        rolldownOptions: { experimental: { chunkImportMap: { fileName: '.vite/importmap.json' } } },
      },
    }),
    configResolved(config) {
      base = config.base;
    },
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        // An address without "https:", as "//cdn.example/game/", has the page's.
        const [, host] = /^((?:https?:)?\/\/[^/]+)/.exec(base) ?? [];
        const code = host ? `'self' ${host.replace(/^\/\//, '')}` : "'self'";
        for (const file of Object.values(bundle)) {
          if (file.type !== 'asset' || !file.fileName.endsWith('.html')) continue;
          let scripts = '';
          let hash = '';
          const page = String(file.source).replaceAll(
            /\s*<script type="(importmap|module)"[^>]*>(.*?)<\/script>/gs,
            (script, type, text) => {
              scripts += script;
              if (type === 'importmap') hash = createHash('sha256').update(text).digest('base64');
              return '';
            },
          );
          const policy = [
            "default-src 'none'",
            `script-src ${code} 'sha256-${hash}'`,
            `style-src ${code}`,
            'connect-src * ws: wss:',
            'img-src * data:',
            'media-src *',
          ].join('; ');
          file.source = page
            .replace('<head>', `$&\n    <meta http-equiv="Content-Security-Policy" content="${policy}" />`)
            .replace(/\s*<\/body>/, end => scripts + end);
        }
      },
    },
  };
}
