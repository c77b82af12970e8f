/*
 * Brings up the mine's screens by opening a page and tapping named parts of it, mostly through
 * `inMine`.
 */
import type { Sample, Samples } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import { openPage } from '../../framework/openPage';

const MINE_TAB = 1;

/**
 * Builds a sample that taps the given names in order. It waits 500 after each tap and 1000 at the
 * end, so two taps wait 2000 in all, and no taps just 1000.
 */
const inMine =
  (...taps: string[]): Sample =>
  async player => {
    openPage(PageUIType.dailyCopy, MINE_TAB);
    await player.see(lang('118005'));
    for (const tap of taps) {
      await player.tap(tap);
      await player.wait(500);
    }
    await player.wait(1000);
  };

export const samples: Samples = {
  'the mines': inMine(),
  async 'the mines on their own page'(player) {
    openPage(PageUIType.mine);
    await player.see(lang('118005'));
  },
  'players to rob': inMine('steal'),
  async 'the mines of a thief'(player) {
    // `inMine` only returns a sample, hence the second call with the player.
    await inMine('diary', 'goto')(player);
    await player.see('owner');
  },
  'the log': inMine('diary'),
  'the privilege': inMine('privilegeIcon'),
  'more harvests': inMine('add'),
  'the price of a level': inMine('up'),
  async 'a new level'(player) {
    await inMine('up')(player);
    await player.tap('OK');
    await player.see(lang('118107'));
  },
  'a harvest': inMine('oneKeyHarvestSelf'),
};
