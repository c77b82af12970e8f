/*
 * Names the sample screens of the statues, each as a function that opens the statue page and then
 * taps the listed things in order, waiting for one tap to finish before the next begins.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { GbsId } from '../../../data/config/copies/gbsProtoMgr';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';

const tapping =
  (...things: string[]) =>
  async (player: Sitter) => {
    openPage(PageUIType.grabStatue);
    for (const what of things) await player.tap(what);
  };

export const samples: Samples = {
  'the statues': tapping(),
  'a statue that is held': tapping(`statue${GbsId.god}`),
  'a free statue, troop by troop': tapping(`statue${GbsId.epic1}`, 'tab2'),
  'who has taken it': tapping(`statue${GbsId.god}`, 'video'),
  'the tasks': tapping('task'),
};
