/*
 * Shows what the mine's data has to tell: miners, harvests, risen levels and the offer to buy more
 * harvests. Most calls only shape their arguments for a dialog. The offer also decides what
 * follows the player's answer, and leaves the purchase itself to the caller's `buy`.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { DIAMONDS } from '../../../data/config/currencies';
import type { MineUpLvItemInfo } from '../../../data/nodes/copies/mineUpLvItemInfo';
import { forToday } from '../../../data/text/forToday';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { lang } from '../../../framework/utils/lang';
import { batchHandleTips01 } from '../../framework/alerts';
import { InnerParamGetGiftTip } from '../../framework/dialogVo';
import type { GiftReward } from '../../framework/icons/rewardList';
import { openDialog } from '../../framework/openDialog';
import { showInsufficientTip } from '../../framework/utils/costs';
import { showVipLevelTip } from '../../framework/utils/openings';
import { CheckPlayer } from '../../framework/utils/playerLookup';

/** Where a player's card was opened from. */
const FROM_MINE = 11;

/** The windows to which the mine's data leads. */
export const mineWindows = {
  showInsufficientTip,
  showMiner: (playerId: bigint) => CheckPlayer(playerId, FROM_MINE),

  showHarvest(rewards: readonly GiftReward[], tip: string | null, onClose: () => void): void {
    // Only a tip that is not null adds `innerParam`. Otherwise the spread below adds no key at
    // all, and the options hold just the hide handler.
    const lucky = tip === null ? {} : { innerParam: Object.assign(new InnerParamGetGiftTip(), { tip }) };
    openDialog(DialogWindowType.GetGiftTip, rewards, { hideHandler: onClose, ...lucky });
  },

  showMineLevel(changes: readonly MineUpLvItemInfo[]): void {
    // The list is wrapped once more, so that the dialog gets it whole as one element and not its
    // entries one by one.
    openDialog(DialogWindowType.MineUpLevelDlg, [changes], { isModal: true });
  },

  // `buyable` is a function because the number can change while the dialog is in use. It is asked
  // again whenever the options are built, for the maximum as well as for the text.
  offerHarvests(buyable: () => number, price: number, buy: (count: number) => void): void {
    const confirmed = (count: number) => {
      // A count above 0 is bought, and the dialog is not closed from here. With 0, as when nothing
      // is left to buy, the dialog is closed before the tip about the VIP level takes its place.
      if (count > 0) return buy(count);
      closeDialogByType(DialogWindowType.ItemBatchHandleTips2);
      showVipLevelTip(lang('101005'));
    };
    batchHandleTips01(() => ({
      maxNum: buyable(),
      sureCall: confirmed,
      title: lang('118017'),
      subDesc: forToday(lang('102152', buyable())),
      btnSubTitle: lang('buyItem'),
      costId: DIAMONDS,
      btnSubData: price,
    }));
  },
};
