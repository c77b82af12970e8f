/*
 * Opens the daily copy screens as samples for the screen tests. `openCopy` opens the page before
 * it taps the element named by `flag`; the extra rewards need no tap, as a made-up message goes
 * straight to the node.
 */
import type { Samples, Sitter } from '../../../../test/screens/sample';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { ResHurtRewardGoldSglMsg } from '../../../protocol/copies';
import { openPage } from '../../framework/openPage';

async function openCopy(player: Sitter, flag: string) {
  openPage(PageUIType.dailyCopy);
  await player.tap(flag);
}

export const samples: Samples = {
  'the daily copies': () => openPage(PageUIType.dailyCopy),
  'the difficulties': player => openCopy(player, 'copyGem'),
  'a copy that is passed to its end': player => openCopy(player, 'copyGold'),
  'extra rewards': () =>
    services.data.dailyCopyNode.openExpReward(new ResHurtRewardGoldSglMsg({ modelIds: [1] })),
};
