/*
 * Scripts two states of the bag for the screen samples: the page just opened, and selling
 * equipment, reached by taps in their order.
 */
import type { Samples } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { openPage } from '../../framework/openPage';

export const samples: Samples = {
  'the bag': () => openPage(PageUIType.bag),
  'selling much equipment': async player => {
    openPage(PageUIType.bag);
    for (const what of ['tab3', 'sellButton', 'quality1', 'quality2']) await player.tap(what);
  },
};
