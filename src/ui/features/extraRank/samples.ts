/*
 * Names the extra rank's screens for the screen tests, each with the steps that bring it up. Most
 * just open a page or dialog, while the last one goes through a search.
 */
import type { Samples } from '../../../../test/screens/sample';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

export const samples: Samples = {
  'the podium': () => openPage(PageUIType.extraRank),
  champions: () => openDialog(Type.ExRankChampDlg),
  reports: () => openDialog(Type.ExRankReportDlg),
  rewards: () => openDialog(Type.ExRankRewardDlg),
  // The effect is allowed before the search can load it. The sample ends once the node reports a
  // waiting fight.
  async 'an opponent is found'(player) {
    player.allow('UIEffect_cfdw_01', 'it plays over the words between the two sides');
    const node = services.data.ExtraRank;
    node.reqMyGradeInfo();
    node.reqExtraMatch();
    await player.until(() => node.getData().waitFighting, 'an opponent');
  },
};
