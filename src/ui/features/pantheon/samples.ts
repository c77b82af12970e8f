/*
 * Lists named screens of the pantheon for the screen tests. Some entries open the page and steer
 * it through the player, step by step; the others open a dialog directly.
 */
import type { Samples } from '../../../../test/screens/sample';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

const open = () => openPage(PageUIType.pantheon);

export const samples: Samples = {
  async 'the temple'(player) {
    open();
    // Waits for the first cell before the pause begins, so the 1500 are not used up while the page
    // is still loading.
    await player.see('cell0');
    await player.wait(1500);
  },
  async 'who is to be lifted'(player) {
    open();
    await player.tap('cell1');
    await player.tap('hero0');
  },
  async 'before a hero leaves'(player) {
    open();
    await player.tap('cell0');
  },
  'a changed level': () => openDialog(Type.WSDGodUpLevel, [GodDataCtrl.Instance.GodPicInfos[0], 50, 150]),
  async 'the resonance'(player) {
    open();
    // The button is found by its text, which comes from lang so that the step needn't repeat the
    // wording.
    await player.tap(lang('pantheonAwaken'));
    await player.wait(1500);
    await player.tap(lang('107231'));
    await player.wait(1500);
  },
  'its next level': () => openDialog(Type.PantheonUplevelDlg),
  'its next stage': () => openDialog(Type.PantheonBreachDlg),
};
