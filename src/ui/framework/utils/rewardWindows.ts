/*
 * Turns rewards of several shapes into entries for the gift dialog and opens it. The devil boss's
 * windows are chained through hide handlers, each opening the next as it closes; other rewards
 * take one step.
 */
import { DialogWindowType } from '../../../framework/dialogTypes';
import { split } from '../../../framework/utils/text';
import type { NotifyAwardReciverPanelMsg } from '../../../protocol/devilBefall';
import { openDialog } from '../openDialog';
import { getModelId, type RewardEntry } from './rewards';

/** Shows what the devil boss brought; then its chest opens, and what was in that is shown. */
export function showDevilAwardWindow(award: NotifyAwardReciverPanelMsg): void {
  // Needs both a chest type and contents; otherwise the chain ends with the first window.
  const hasChest = award.chestType > 0 && award.chestItems.length > 0;
  openDialog(DialogWindowType.GetGiftTip, award, { hideHandler: hasChest ? () => openChest(award) : null });
}

function openChest({ chestType, chestItems }: NotifyAwardReciverPanelMsg): void {
  const rewards = chestItems.map(({ itemMId, num, type }) => ({
    itemModelId: itemMId,
    num,
    type: type === 2 ? 1 : 0,
  }));
  // Chest types count from 1, the dialog's argument from 0: type 1 passes 0.
  openDialog(DialogWindowType.DevilBoxAnim, chestType - 1, {
    isModal: true,
    hasD3effect: true,
    isFullScreen: true,
    // The next chest may take its place.
    forceRunHandler: true,
    hideHandler: () => openDialog(DialogWindowType.GetGiftTip, rewards),
  });
}

/** Congratulates on rewards: records, or a text "item,count;item,count". */
export function showHappyGetDialog(rewards: string | readonly object[]): void {
  // "5,2;7" gives two of item 5 and one of item 7, as a missing count means 1.
  const entries =
    typeof rewards === 'string'
      ? split(rewards, ';')
          .filter(Boolean)
          .map(reward => split(reward, ',').map(Number))
          .map(([itemModelId, num = 1]) => ({ itemModelId, num }))
      : rewards.map(reward => {
          const { num, itemCount, nNum } = reward as Partial<
            RewardEntry & { itemCount: bigint; nNum: number }
          >;
          // The first count present wins, even a 0; Number also turns a bigint count into a plain
          // one.
          return { ...reward, itemModelId: getModelId(reward), num: Number(num ?? itemCount ?? nNum ?? 1) };
        });
  if (entries.length) openDialog(DialogWindowType.GetGiftTip, entries, { isModal: true });
}
