/*
 * Maps a name to a function that opens one dialog with made-up contents. Most open at once from
 * the arguments given here, while the sweep first waits for the player's data.
 */
import type { Samples } from '../../../../test/screens/sample';
import { ResPath } from '../../../core/resPath';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { ownId } from '../../framework/icons/clicks';
import { openDialog } from '../../framework/openDialog';
import { showHelpDialog } from '../../framework/utils/confirmations';
import { CommonBuffDlg, CommonBuffParam } from './commonBuffDlg';

export const samples: Samples = {
  help: () =>
    showHelpDialog(
      null,
      'Elements',
      'Water beats fire, fire beats wood.|[color=#ffd97a]Light and dark[/color] beat each other.',
    ),
  'a trophy': () => openDialog(Type.EgoCup, { roleId: ownId() ?? 0n, cupId: 1 }, { others: 0 }),
  'a buff': () =>
    CommonBuffDlg.open(
      CommonBuffParam.getCommonParam(
        ResPath.getBuff('shield'),
        'Stone skin',
        'Blows do a fifth less damage.',
      ),
    ),
  'a chest': () => openDialog(Type.DevilBoxAnim, 1, { isModal: true, hasD3effect: true }),
  async 'a sweep'(player) {
    const { ExpeditonNode } = services.data;
    // `HookStageId` has to be filled before it is copied. The sweep dialog is opened without
    // arguments, so the stage is set on the node beforehand.
    await player.until(() => ExpeditonNode.HookStageId, 'the stage');
    ExpeditonNode.sweepStageId = ExpeditonNode.HookStageId;
    openDialog(Type.ExpedSweepDlg);
  },
};
