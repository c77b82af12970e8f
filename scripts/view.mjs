// Takes a picture of one component, to look at while its layout is written:
//   node scripts/view.mjs PageShop/GoodsCell picture.png
import { commandLine, installPackages, needChromium, quit, typescriptLoader } from './setup.mjs';

const [component, file = 'view.png'] = commandLine({ allowPositionals: true }).positionals;
if (!component?.includes('/'))
  quit('Name a component, such as PageShop/GoodsCell, and the picture to write.');
installPackages();
needChromium();
const load = await typescriptLoader();
const { openPage } = await load('test/browser/chromium.ts');
const { page, errors, close } = await openPage(`test/browser/view.html?${component}`);
await page.waitForLoadState('networkidle');
await page.waitForTimeout(500);
await page.screenshot({ path: file });
for (const error of errors) console.error(error);
await close();
process.exit(errors.length ? 1 : 0);
