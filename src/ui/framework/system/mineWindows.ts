/*
 * Turns what the mine has to ask or tell into calls of the shared dialogs, and hands the player's
 * choice back through callbacks. Nothing is kept here between calls. Questions go on only when the
 * player agrees; any other answer is dropped without a word to the caller.
 */
import { ResPath } from '../../../core/resPath';
import { DIAMONDS } from '../../../data/config/currencies';
import { ItemUtils } from '../../../data/itemUtils';
import type { MineUpLvItemInfo } from '../../../data/nodes/copies/mineUpLvItemInfo';
import { lang } from '../../../framework/utils/lang';
import { alert, batchHandleTips01 } from '../alerts';
import { DialogWindowType } from '../dialogTypes';
import { InnerParamGetGiftTip } from '../dialogVo';
import type { GiftReward } from '../icons/rewardList';
import { openDialog } from '../openDialog';
import { showInsufficientTip } from '../utils/costs';
import { showVipLevelTip } from '../utils/openings';
import { CheckPlayer } from '../utils/playerLookup';
import { closeDialogByType } from '../utils/uiNav';

const CONFIRMED = 2;
/** Where a player's card was opened from. */
const FROM_MINE = 11;

/** The windows to which the mine's data leads. */
export const mineWindows = {
  showInsufficientTip: (itemId: number) => showInsufficientTip(itemId),
  showMiner: (playerId: bigint) => CheckPlayer(playerId, FROM_MINE),

  confirmInMine(question: string, goOn: () => void): void {
    alert(question, answer => answer === CONFIRMED && goOn());
  },

  showHarvest(rewards: readonly GiftReward[], tip: string | null, onClose: () => void): void {
    // Only null leaves the parameter out. An empty tip still passes one.
    const lucky = tip === null ? {} : { innerParam: Object.assign(new InnerParamGetGiftTip(), { tip }) };
    openDialog(DialogWindowType.GetGiftTip, rewards, { hideHandler: onClose, ...lucky });
  },

  showMineLevel(changes: readonly MineUpLvItemInfo[]): void {
    // The list is wrapped because the dialog takes an array of arguments, and all the changes are
    // the first of them.
    openDialog(DialogWindowType.MineUpLevelDlg, [changes], { isModal: true });
  },

  offerHarvests(buyable: number, price: number, buy: (count: number) => void): void {
    const confirmed = (count: number) => {
      // With a count of 0 nothing is bought: the dialog closes and the tip about the VIP level
      // comes instead.
      if (count > 0) return buy(count);
      closeDialogByType(DialogWindowType.ItemBatchHandleTips2);
      showVipLevelTip(lang('101005'));
    };
    const [title, left] = [lang('118017'), lang('102152', buyable)];
    const diamond = ResPath.getGoodsIcon(ItemUtils.GetItemIconId(DIAMONDS));
    batchHandleTips01(buyable, confirmed, null, title, left, null, true, lang('buyItem'), diamond, price);
  },
};

/**
 * Taken from the object, so the type follows when a window is added or its parameters change.
 */
export type MineWindows = typeof mineWindows;
