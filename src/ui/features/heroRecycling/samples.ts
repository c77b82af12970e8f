/*
 * Lists named screens, each with the steps that bring it up: a page or dialog is opened, then
 * cells and buttons are tapped. Those wrapped in after() build on the state that another sample
 * leaves behind. Dialogs about one hero get his details from heroWith, which waits for the data
 * before anything is opened. Buttons are found by node name or by their text in the current
 * language.
 */
import { after, type Samples, type Sitter } from '../../../../test/screens/sample';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import type { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';
import { openGodFireCopyDlg, openGodFireDlg, openGodInfoPage } from '../../common/gods/godDialogs';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

/**
 * Must agree with the tab numbers that the airship page expects from openPage.
 */
const Tab = { extract: 0, reset: 1, transfer: 2, inherit: 3, back: 4 } as const;
const ctrl = GodDataCtrl.Instance;

/** The details of the first hero that is so. */
async function heroWith(player: Sitter, fits: (god: GodPictorialInfo) => boolean): Promise<GodInfo> {
  await player.until(() => ctrl.GodPicInfos.some(fits), 'such a hero');
  // The wait above has just seen a fitting hero, so the search is taken to succeed.
  const { godId } = ctrl.GodPicInfos.find(fits)!;
  // The list entry isn't enough for the dialogs, so the details are asked for and waited for.
  // Details already at hand end the wait at once.
  ctrl.refreshGodData(godId);
  await player.until(() => ctrl.getGodInfoByGodId(godId), 'its details');
  return ctrl.getGodInfoByGodId(godId)!;
}

const risen = (player: Sitter) => heroWith(player, god => god.starCnt === 10);
/**
 * Here fire is compared with reincarnateLv: 0 is a hero before his first rebirth, 1 one who has
 * been through it.
 */
const fullGrown = (player: Sitter, fire: number) =>
  heroWith(player, god => god.level === 240 && god.reincarnateLv === fire);

/**
 * Needs a hero in the first card, because the panel ignores a tap on the second one without him.
 */
async function chooseTarget(player: Sitter) {
  await player.tap('card1');
  await player.tap('choice0');
  await player.tap(lang('sure'));
}

/**
 * Stops at the question. One sample shows just that, another goes on to confirm it.
 */
async function askForRebirth(player: Sitter) {
  openGodFireDlg(await fullGrown(player, 0));
  await player.tap(lang('107307'));
}

export const samples: Samples = {
  async 'weak heroes to take apart'(player) {
    await player.press('Weak heroes to take apart');
    openPage(PageUIType.airship, Tab.extract);
    await player.tap('btnOneKey');
  },
  'what they give back': after('weak heroes to take apart', async player => {
    openPage(PageUIType.airship, Tab.extract);
    await player.tap('btnExtract');
  }),
  async 'the airship’s shop'(player) {
    openPage(PageUIType.airship);
    await player.tap('btnShop');
    await player.wait(1000);
  },
  async 'a reset'(player) {
    openPage(PageUIType.airship, Tab.reset);
    await player.tap('hero0');
  },
  'a transfer': () => openPage(PageUIType.airship, Tab.transfer),
  async 'an inheritance'(player) {
    // No hero is tapped here: the tab chooses the first free one who has a possible target.
    openPage(PageUIType.airship, Tab.inherit);
    await chooseTarget(player);
  },
  'a return': () => openPage(PageUIType.airship, Tab.back),
  async 'the reset of one hero'(player) {
    // The hero's page shows what the reset gives back.
    openGodInfoPage();
    const hero = await risen(player);
    await player.wait(500);
    openDialog(Type.GodResetDlg, [hero]);
  },
  async 'the transfer of one hero'(player) {
    openDialog(Type.GodShiftBackDlg, [await risen(player)]);
    await chooseTarget(player);
  },
  // The same dialog as for the transfer; its second tab holds the return.
  async 'the return of one hero'(player) {
    openDialog(Type.GodShiftBackDlg, [await risen(player)]);
    await player.tap('tab1');
  },
  'the statue': () => openPage(PageUIType.soulStatue),
  async 'all that the statue can make'(player) {
    openPage(PageUIType.soulStatue);
    await player.tap('oneKeyDcmp');
  },
  async 'divine fire'(player) {
    await player.press('Heroes for divine fire and its trial');
    openGodFireDlg(await fullGrown(player, 0));
  },
  'the trial': after('divine fire', async player => openGodFireCopyDlg(await fullGrown(player, 1))),
  async 'the trial of a hero who must grow first'(player) {
    openGodFireCopyDlg(await heroWith(player, god => god.reincarnateLv === 1 && god.level < 240));
  },
  'the question before a rebirth': after('divine fire', askForRebirth),
  'a rebirth': after('divine fire', async player => {
    // The sample ends only when the message of success is seen, so that the one built on it can
    // look for a hero at level 1 with one rebirth.
    await askForRebirth(player);
    await player.tap(lang('sure'));
    await player.see(lang('107309'));
  }),
  'climbing again': after('a rebirth', async player =>
    openGodFireDlg(await heroWith(player, god => god.level === 1 && god.reincarnateLv === 1)),
  ),
};
