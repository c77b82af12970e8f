/*
 * Maps a name to the steps that bring one state of the friends page on screen: the page is opened
 * and, where a state needs it, the player taps on through named controls.
 */
import type { Samples } from '../../../../test/screens/sample';
import { RelationType } from '../../../data/nodes/society/relationInfo';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { openPage } from '../../framework/openPage';

const SIR_NAPS = 4n;

export const samples: Samples = {
  'the friends': () => openPage(PageUIType.society),
  async 'the black list'(player) {
    // Asked before the page opens, so the request is already made when the page first draws.
    services.data.SociData.ReqAddRelation(RelationType.blackList, [SIR_NAPS]);
    openPage(PageUIType.society);
    await player.tap('NoFriGray');
  },
  async 'the applications'(player) {
    openPage(PageUIType.society);
    await player.tap('applyGray');
  },
  async 'the search'(player) {
    openPage(PageUIType.society);
    await player.tap('addFri');
  },
  async 'before friends part'(player) {
    openPage(PageUIType.society);
    await player.tap('chooses');
    await player.tap('delFri');
  },
};
