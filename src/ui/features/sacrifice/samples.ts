/*
 * Names the states of the altar screens and the scripts that lead to them. atAltar opens the tab,
 * waits until the first god is seen, taps the given parts in order and pauses, so the order of the
 * taps matters: 'steal' is tapped after 'go'.
 */
import type { Sample, Samples } from '../../../../test/screens/sample';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

const ALTAR_TAB = 2;

const atAltar =
  (...taps: string[]): Sample =>
  async player => {
    openPage(PageUIType.dailyCopy, ALTAR_TAB);
    await player.see('god_0');
    for (const tap of taps) await player.tap(tap);
    await player.wait(1500);
  };

export const samples: Samples = {
  'the altar': atAltar(),
  'all kinds': atAltar('gods'),
  'altars to visit': atAltar('go'),
  "a neighbour's altar": atAltar('go', 'steal'),
  'the thanks for a help': atAltar('go', 'steal', 'enchant'),
  'the log': atAltar('log'),
  'a speed-up': atAltar('speedUp'),
  'spirit for beads': atAltar('exchange'),
  'more enchantings': atAltar('countLine'),
  'a new kind': () => openDialog(Type.SacrificeUnlockingDlg, [4]),
  async 'an enchanting'(player) {
    await atAltar('enchant')(player);
    // The tip is awaited separately, because the rewards window opens only after the effect has
    // ended and the reply has come.
    await player.see('closeTip');
  },
};
