/*
 * Brings the abyss screens into named states for the screen samples. Most samples first go through
 * openTower, which leaves the player inside a zone, and then open a dialog or send requests from
 * there. They work on the live AbyssNode, so what a sample spends is gone for the one that follows
 * it.
 */
import { after, type Samples, type Sitter } from '../../../../test/screens/sample';
import { closeDialogByType } from '../../../core/dialogs';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

async function openTower(player: Sitter) {
  openPage(PageUIType.abyss);
  // The node may still be in a zone from before, and then there is no zone entry to tap.
  if (!services.data.AbyssNode.inSubZone) await player.tap(`zone${CopyTypeName.copyChasm}`);
  await player.see('stageRewards');
}

export const samples: Samples = {
  'the zones': () => openPage(PageUIType.abyss),
  'the floors': openTower,
  async 'the last free sweep'(player) {
    const { AbyssNode: abyss } = services.data;
    await openTower(player);
    // The count is taken once at the start: with 3 sweeps left it runs three times, with 0 not at
    // all. The previous result is closed before each request, or the wait would end at once on the
    // old dialog.
    for (let left = abyss.LeftTimes; left; left--) {
      closeDialogByType(DialogWindowType.WarResultCmd);
      abyss.ReqSweepAbyssSgl(abyss.Passedfloor, abyss.curZoneId);
      await player.until(
        () => services.uiSystem.hasDialogOpening(DialogWindowType.WarResultCmd),
        'the result',
      );
    }
  },
  'a sweep for diamonds': after('the last free sweep', openTower),
  async 'a floor'(player) {
    await openTower(player);
    openDialog(DialogWindowType.AbyssLayerInfoPanel, services.data.AbyssNode.Passedfloor + 1, {
      isModal: true,
    });
  },
  async 'the stage rewards'(player) {
    await openTower(player);
    openDialog(DialogWindowType.AbyssRewardPanel, null, { isModal: true });
  },
};
