/*
 * Opens secret orders through their panel links, one sample for each way of showing them.
 */
import type { Samples } from '../../../../test/screens/sample';
import { OrderKey } from '../../../data/config/secretOrderMgr';
import { link_Click } from '../../framework/utils/links';

const open = (key: number) => () => link_Click(`Panel_128_${key}_2`);

export const samples: Samples = {
  'an order by score': open(OrderKey.god),
  'an order by stage': open(OrderKey.expedition),
  'the order of the abyss': open(OrderKey.abyss),
  'buying the paid rewards': async player => {
    // `open` only returns a function, so it is called here at once: the button has to exist before
    // it can be tapped.
    open(OrderKey.ladder)();
    await player.tap('Unlock');
  },
};
