/*
 * Loads the package named in the page's address, creates one of its components and puts it in the
 * middle of the stage. Theme and browser are set up first, then the package, then the component.
 */
import '../../src/platform/kit/build';
import { factory } from '../../src/platform/kit/factory';
import { skins } from '../../src/platform/kit/skins';
import { stage } from '../../src/platform/node';
import { startBrowser } from '../../src/platform/web/browser';
import { gameTheme } from '../../src/ui/framework/gameTheme';

// Shows one component of a package, to look at while its layout is written: view.html?PageShop/GoodsCell

const packages = import.meta.glob(['../../src/ui/packages/*.ts', '../packages/*.ts', '!../../**/*.test.ts']);
const [name, component] = decodeURIComponent(location.search.slice(1)).split('/');

skins.define(gameTheme);
startBrowser(document.querySelector('canvas')!);
// The glob gives functions that import on call, so only the wanted package is loaded.
await Object.entries(packages).find(([file]) => file.endsWith(`/${name}.ts`))?.[1]();
const view = factory.create(`ui://${name}/${component}`);
if (!view) throw new Error(`There is no ${name}/${component}`);
stage.add(view);
view.setPosition((stage.width - view.width) / 2, (stage.height - view.height) / 2);
