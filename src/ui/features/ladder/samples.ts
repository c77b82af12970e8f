/*
 * Opens the ladder's page and dialogs as samples, each entry with the arguments for the view it is
 * named after.
 */
import type { Samples } from '../../../../test/screens/sample';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { LadderRewardType } from './ladderRewardDlg';

export const samples: Samples = {
  async 'the ladder'(player) {
    openPage(PageUIType.crossLadder);
    // The list and its figures are put off to later frames, so they need time after the opening.
    await player.wait(1500);
  },
  champions: () => openDialog(Type.LadderChampDlg),
  reports: () => openDialog(Type.LadderReportDlg),
  // Without a tab the dialog falls back to the challenges.
  tasks: () => openDialog(Type.LadderRewardDlg),
  'daily rewards': () => openDialog(Type.LadderRewardDlg, LadderRewardType.Daily),
  'lucky ranks': () => openDialog(Type.LadderRewardDlg, LadderRewardType.Lucky),
};
