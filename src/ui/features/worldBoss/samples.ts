/*
 * Lists ways to bring the world boss screens into view for the screen tests, mostly by opening the
 * page and tapping named parts in order.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { fights } from '../../../core/fights';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

const by =
  (...taps: string[]) =>
  async (player: Sitter) => {
    openPage(PageUIType.worldBoss);
    for (const what of taps) await player.tap(what);
  };

export const samples: Samples = {
  'the bosses': by(),
  'the rewards': by('Awrad'),
  'the ranking': by('choose'),
  'a boss is back': () => openDialog(Type.ReviveBoss, [1, 2]),
  async 'the fight'(player) {
    await by('Btn', 'fight')(player);
    // The taps only start the fight, so the sample waits until one exists before it lets time
    // pass.
    await player.until(() => fights.center?.tempFight, 'the fight');
    await player.wait(7000);
  },
};
