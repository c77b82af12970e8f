/*
 * Maps readable names to the steps that bring one hero screen into view. The plain entries only
 * open a page or a dialog, while the async ones go on through the player, who taps elements by
 * name, looks at them or waits. Opening has to come before tapping, since the tapped elements
 * belong to the screen just opened.
 */
import { STRAW_HAT } from '../../../../sandbox/content/boxes';
import type { Samples } from '../../../../test/screens/sample';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { openGodSkinDlg } from '../../framework/utils/uiOpeners';

/**
 * Positions in the tab page's list of names, so reordering that list means changing these too.
 */
const Tab = { book: 1, fates: 2, skins: 3 } as const;
const POND_GUARD = 8102;

export const samples: Samples = {
  'the heroes': () => openPage(PageUIType.gods),
  async 'the orders'(player) {
    openPage(PageUIType.gods);
    await player.tap('selectClick');
    player.lookAt('sortSelectCom');
  },
  'the book of heroes': () => openPage(PageUIType.gods, Tab.book),
  async 'a fate'(player) {
    openPage(PageUIType.gods, Tab.fates);
    await player.tap('fate0');
  },
  'the skins': () => openPage(PageUIType.gods, Tab.skins),
  async 'a skin on a picture'(player) {
    openPage(PageUIType.gods, Tab.skins);
    // The skins tab names an icon `skin` plus the skin's q_id, so this taps `skin8102`.
    await player.tap(`skin${POND_GUARD}`);
    await player.wait(1000);
  },
  async 'the skins of an own hero'(player) {
    // The dialog needs the god's model and star count, so it is opened inside the callback that
    // delivers the god.
    GodDataCtrl.Instance.getGodInfo(1n, god => openGodSkinDlg(0, god, god.modelId, god.starCnt, null));
    await player.tap('wear');
    await player.see('Worn');
  },
  async 'a gained skin'(player) {
    await player.press('A skin');
    await player.wait(1000);
  },
  'the book of skins': () => openDialog(Type.GodSkinPicDlg),
  'about a skin': () => openDialog(Type.GodSkinTips, [POND_GUARD]),
  'something to wear': () =>
    openDialog(Type.WearFashionTips, ItemProtoManager.Instance.getItemByMId(STRAW_HAT).item_s!),
  'the word of the temple': () => openDialog(Type.GodTempleTipDlg),
};
