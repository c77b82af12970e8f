/*
 * Turns what the player was given into what the displays take: item rewards for a dialog, hero
 * records for an effect. When both come together, the heroes go first and the items follow after a
 * delay.
 */
import { q_god } from '../../../data/config/godTables';
import { getGodEffect } from '../../../data/gods/gainedGods';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { thisPlayer } from '../../../framework/ofPlayer';
import { clock } from '../../../platform/clock';
import { ComposeGod } from '../../../protocol/gods';
import { openDialog } from '../openDialog';

interface GainedItem {
  readonly itemModelId: number;
  readonly num: bigint | number;
}

const itemsAfter = 1000;

/** Shows heroes and items that the player is given. */
export class GetGodAndItemHandler {
  openGetItemDlg(items: readonly GainedItem[]): void {
    if (!items.length) return;
    // Counts may be bigint; the dialog gets plain numbers.
    const rewards = items.map(({ itemModelId, num }) => ({ itemModelId, num: Number(num) }));
    openDialog(DialogWindowType.GetGiftTip, rewards);
  }

  openGetGodDlg(modelIds: readonly number[]): void {
    const gods = modelIds.flatMap(godModelId => {
      const god = q_god.find(godModelId);
      // An empty array makes flatMap leave out a model that q_god doesn't know.
      return god ? [new ComposeGod({ godModelId, star: god.q_initStar })] : [];
    });
    getGodEffect(gods);
  }

  openGetGodAndIitem(modelIds: readonly number[], items: readonly GainedItem[]): void {
    this.openGetGodDlg(modelIds);
    // The delay applies even when modelIds is empty.
    if (items.length) clock.once(itemsAfter, thisPlayer, () => this.openGetItemDlg(items));
  }
}
