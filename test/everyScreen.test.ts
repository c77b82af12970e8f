import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { dataSheet, pageTables } from '../sandbox/content';
import { GameConfig } from '../src/core/gameConfig';
import { DataSystem } from '../src/data/dataSystem';
import { H5Console } from '../src/framework/h5Console';
import { loadedTables } from '../src/framework/loadedTables';
import { services } from '../src/framework/services';
import { clock } from '../src/platform/clock';
import { report } from '../src/platform/report';
import { transport } from '../src/platform/resources/httpRequest';
import { loader } from '../src/platform/resources/loaderManager';
import '../src/ui/common';
import { getPageArgsVO } from '../src/ui/framework/descriptors';
import { openDialog } from '../src/ui/framework/openDialog';
import { dialogs, pages } from '../src/ui/framework/registry';
import { offerUI } from '../src/ui/framework/system/offerUI';
import type { UISystem } from '../src/ui/framework/system/uiSystem';
import { getPageMenu } from '../src/ui/framework/utils/pageMenus';
import { registerScreens } from '../src/ui/game';
import { givenClient } from './given';

// Opens every page and dialog that is registered. A screen that can't open, closes badly or fails while it is shown
// is found here before anybody writes a test for it.

registerScreens();
const errors: unknown[] = [];
const note = (...what: unknown[]) => errors.push(what.map(String).join(' '));

beforeAll(() => {
  givenClient();
  for (const [name, rows] of Object.entries(pageTables('en'))) loadedTables.set(name, rows);
  loadedTables.addSheets(dataSheet('data.ss', 'en')!);
  services.data = new DataSystem();
  services.data.addToEngine();
  services.data.addToEngine2();
  vi.spyOn(services.data.FuncOpenData, 'funcHasOpen').mockReturnValue(true);
  services.engineState = () => GameConfig.StateGameing;
  services.loginScreen = { current: null, open() {} };
  services.loadViews = async () => true;
  transport.send = async () => ({ status: 404, data: undefined });
  loader.retryNum = 0;
  offerUI();
  report.warn = () => {};
  report.error = (what, cause) => {
    if (!what.includes('Failed to load')) note(what, cause);
  };
  vi.spyOn(H5Console, 'error').mockImplementation(note);
});

afterEach(async () => {
  services.sendUIMsg(13);
  await pass(500);
  errors.length = 0;
});

/** Lets code load, and the game run on. */
async function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += 50) {
    await new Promise(done => setTimeout(done));
    clock.step(50);
  }
}

const system = () => services.uiSystem as UISystem;

test.each(dialogs.keys.map(type => [type]))('dialog %i', async type => {
  openDialog(type, null, { skipOrderOpen: true });
  await vi.waitFor(async () => {
    await pass(50);
    expect([
      ...errors,
      ...system()
        .getOpeningDialogs()
        .map(view => view.dialogType),
    ]).toEqual([type]);
  });
  await pass(1500);
  services.sendUIMsg(6, type);
  expect([errors, system().getOpeningDialogs()]).toEqual([[], []]);
});

test.each(pages.keys.map(type => [type]))('page %i, with each of its tabs', async type => {
  const isOpen = () => type === 0 || type === 45 || system().hasOpeningPage(type);
  for (let tab = 0; tab < Math.max(getPageMenu(type).length, 1); tab++) {
    services.sendUIMsg(2, type, getPageArgsVO(false, tab));
    await vi.waitFor(async () => {
      await pass(50);
      expect(isOpen()).toBe(true);
    });
    await pass(1000);
    services.sendUIMsg(3, type);
  }
  expect(errors).toEqual([]);
});
