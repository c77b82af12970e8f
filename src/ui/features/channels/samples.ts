/*
 * Opens the channel dialogs one by one for the screen tests, each under a readable name. An entry
 * is a function that runs when its sample is wanted; most go through an opener, a panel link or
 * openDialog, and some then wait for a text to appear. Helpers build the entries that differ only
 * in a number, a page type or a tab. The hub samples change a shared table for a while and put it
 * back afterwards.
 */
import { shownInEdition } from '../../../../test/screens/editions';
import type { Samples } from '../../../../test/screens/sample';
import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { openDialog } from '../../framework/openDialog';
import { link_Click } from '../../framework/utils/links';
import * as openers from '../../framework/utils/uiOpeners';

const modal = { isModal: true };
/**
 * Makes a function and opens nothing yet: link(1801) gives one that clicks Panel_1801 when it is
 * called.
 */
const link = (functionId: number) => () => link_Click(`Panel_${functionId}`);
/**
 * For 14001 the link is Panel_128_14001_1, and the sample is done once the button's text has been
 * seen.
 */
const channelPanel = (functionId: number, button: string): Samples[string] =>
  shownInEdition('zandro', async player => {
    link_Click(`Panel_128_${functionId}_1`);
    await player.see(button);
  });
const PACKS = 1874;
/** The sandbox's hub names no platform's page, so one takes the place of its packs for a while. */
const inHub =
  (page: number): Samples[string] =>
  async player => {
    // Writes into the row of the shared table, so it must come before the link that opens the hub.
    // The row has to exist, as Object.assign throws on undefined.
    Object.assign(q_funcopen.get(PACKS)!, { q_ui_type: page });
    link_Click(`Panel_128_${PACKS}`);
    // Restores the table also when the text never appears; otherwise the changed page type would
    // carry over into later samples.
    await player.see('Claim').finally(() => q_funcopen.restore());
  };
const cashBack =
  (tab?: string): Samples[string] =>
  async player => {
    await player.press('Begin the cash-back');
    // Lets the activity get going before the dialog reads it.
    await player.wait(200);
    openDialog(Type.RedPacketReward, null, modal);
    // Without a tab the dialog stays on the gears, where it starts.
    if (tab) await player.tap(tab);
  };

export const samples: Samples = {
  'moving to the app': () => openers.showDownLoadAppDlg(false),
  'downloading the app': () => openers.showDownLoadAppDlg(true),
  'the desktop shortcut': openers.openSaveDeskGuideDlg,
  'a page outside': () =>
    openDialog(Type.JumpPageDlg, ['res/ui/jump_page.jpg', 'https://example.org/'], modal),
  'sharing on the channel': channelPanel(14001, 'Share now'),
  'liking the game': channelPanel(14002, 'Like it'),
  'binding the account': channelPanel(14003, 'Bind account'),
  'joining the group': channelPanel(14005, 'Join the group'),
  'the tip for binding': player => player.press('Suggest binding the account'),
  'the tip for the group': player => player.press('Suggest joining the group'),
  'the VIP line': shownInEdition('zandro', async player => {
    openers.openZandroVIPDlg();
    await player.see('Get in touch');
  }),
  'gifts of the game hall': link(1801),
  'the game hall inside the hub': inHub(PageUIType.qqHall),
  'the blue diamond inside the hub': inHub(PageUIType.qqBlue),
  'the mini game inside the hub': inHub(PageUIType.qqMini),
  'gifts of the blue diamond': link(1802),
  'level gifts of the mini game': async player => {
    // The second pair of parentheses runs the opener that link returns; without it nothing would
    // open to tap on.
    link(1803)();
    await player.tap('Level gifts');
  },
  'level gifts': link(1805),
  'pinning the mini game': () => openDialog(Type.QQRewardWindow, null, modal),
  'rewards for shares': openers.openWXShareDlg,
  'sharing tasks': openers.openFBShareDlg,
  authorising: openers.openWXLoginDlg,
  'big players': openers.openBigPlayer360Dlg,
  'the community': openers.openFBDiscordDlg,
  'the public account': shownInEdition('community', async player => {
    openers.openPublicAccDlg();
    await player.see('Public account');
  }),
  'the VIP service': openers.openVIPServiceDlg,
  'withdrawing cash-back': cashBack(),
  'red packets': cashBack('Red packet'),
  'an opened red packet': () => openers.openRedPacketResult('0.50'),
};
