import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { DisplayLayerManager } from '../src/core/displayLayerManager';
import { H5Console } from '../src/framework/h5Console';
import { services } from '../src/framework/services';
import { UIMsgType } from '../src/framework/uiMsgType';
import { report } from '../src/platform/report';
import { openDialog } from '../src/ui/framework/openDialog';
import { openPage } from '../src/ui/framework/openPage';
import { PageUIType } from '../src/ui/framework/pageUIType';
import { dialogs, pages } from '../src/ui/framework/registry';
import type { UISystem } from '../src/ui/framework/system/uiSystem';
import { getPageMenu } from '../src/ui/framework/utils/pageMenus';
import '../src/ui/game';
import { play } from './headless';

/*
 * Opens every page and dialog that is registered, for a player of the sandbox to whom all functions are open. A screen
 * that can't open, fails while it is shown or closes badly is found here before anybody writes a test for it.
 */

let player: Awaited<ReturnType<typeof play>>;
const errors: string[] = [];
/** Art and answers that the sandbox doesn't have yet are no fault of a screen. */
const missing = /Failed to load|nobody answers this/;
const note = (...what: unknown[]) => {
  const error = what.map(one => (one instanceof Error ? one.stack : one)).join(' ');
  if (!missing.test(error)) errors.push(error);
};
const system = () => services.uiSystem as UISystem;

beforeAll(async () => {
  player = await play({ account: 'visitor' });
  vi.spyOn(services.data.FuncOpenData, 'funcHasOpen').mockReturnValue(true);
  vi.spyOn(H5Console, 'error').mockImplementation(note);
  report.warn = () => {};
  report.error = note;
});

afterEach(async () => {
  services.sendUIMsg(UIMsgType.closeAll);
  await player.wait(500);
  errors.length = 0;
});

test.each(dialogs.keys.map(type => [type]))('dialog %i', async type => {
  openDialog(type, null, { skipOrderOpen: true });
  await player.until(() => errors.length || system().getDlgViewByType(type), `dialog ${type}`);
  await player.wait(1000);
  services.sendUIMsg(UIMsgType.closeDialog, type);
  expect([errors, system().getDlgViewByType(type)]).toEqual([[], undefined]);
});

test.each(pages.keys.filter(type => type !== PageUIType.frame).map(type => [type]))(
  'page %i, with each of its tabs',
  async type => {
    const { layer_UI_Scene, layer_UI_Scene_back } = DisplayLayerManager.Instance;
    const own = { 0: layer_UI_Scene, 45: layer_UI_Scene_back }[type];
    const isOpen = () => (own ? own.children.length > 0 : system().hasOpeningPage(type));
    for (let tab = 0; tab < Math.max(getPageMenu(type).length, 1); tab++) {
      openPage(type, tab);
      await player.until(() => errors.length || isOpen(), `page ${type}`);
      await player.wait(500);
      if (!own) services.sendUIMsg(UIMsgType.closePage, type);
    }
    expect(errors).toEqual([]);
  },
);
