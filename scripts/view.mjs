// Takes a picture of one component, to look at while its layout is written:
//   node scripts/view.mjs PageShop/Shop picture.png
import { installPackages, needChromium, quit, root } from './setup.mjs';

const [component, file = 'view.png'] = process.argv.slice(2);
if (!component?.includes('/')) quit('Name a component, such as PageShop/Shop, and the picture to write.');
installPackages();
needChromium();
const { createServer } = await import('vite');
const server = await createServer({
  configFile: false,
  root,
  logLevel: 'error',
  appType: 'custom',
  server: { middlewareMode: true, hmr: false, watch: null },
});
const { openPage } = await server.ssrLoadModule('/test/browser/chromium.ts');
const { page, errors, close } = await openPage(`test/browser/view.html?${component}`);
await page.waitForLoadState('networkidle');
await page.waitForTimeout(500);
await page.screenshot({ path: file });
for (const error of errors) console.error(error);
await close();
await server.close();
process.exit(errors.length ? 1 : 0);
