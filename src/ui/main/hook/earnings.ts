/*
 * Turns two server messages, the one for the box and the one for the quick fight, into the same
 * list of item id and amount pairs plus a time. showEarnings hands both on to the gift window. A
 * box without rewards opens a tip instead, whose button leads to the quick fight.
 */
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { ResMChapterGetBoxRewardMsg } from '../../../protocol/chapter';
import type { ResFastFightingResultMsg } from '../../../protocol/fastFight';
import type { HookRewardTip } from '../../features/rewards/hookRewardTipDlg';
import { openDialog } from '../../framework/openDialog';
import { onClickButton } from '../buttons/openFunction';
import { QUICK_FIGHT } from './hookWidgets';

// Shows the player what the idle fight has earned for him.

const Gain = { gold: -1, experience: -4, heroExperience: -12, scrolls: -20 } as const;

/** The server tells of the emptied box after this message, so the time is still that of the full one. */
export function showBoxRewards({ rewardList }: ResMChapterGetBoxRewardMsg): void {
  if (rewardList.length) {
    showEarnings(
      rewardList.map(({ nItemId, nNum }) => [nItemId, nNum]),
      services.data.MainData.hookTime,
    );
    return;
  }
  const others: HookRewardTip = { content: lang('hookBoxEmpty'), bt_right: { title: lang('quickFight') } };
  openDialog(DialogWindowType.HookRewardTipDlg, null, {
    others,
    isModal: true,
    callback: () => onClickButton(QUICK_FIGHT),
  });
}

/**
 * Base amount and VIP addition are summed into one entry: 100 money with 20 from VIP is shown as
 * 120.
 */
export function showQuickFightRewards(result: ResFastFightingResultMsg): void {
  showEarnings(
    [
      [Gain.gold, result.money + result.vipAdditionMoney],
      [Gain.experience, Number(result.exp) + result.vipAdditionExp],
      [Gain.heroExperience, result.crystal + result.vipAdditionCrystal],
      [Gain.scrolls, result.expedScroll],
      ...result.receivedItems.map(({ itemId, itemCount }) => [itemId, Number(itemCount)]),
    ],
    result.fightTime,
  );
}

function showEarnings(goods: readonly (readonly number[])[], seconds: number): void {
  // Amounts of zero are dropped, so [[-1, 500], [-20, 0]] leaves the gold alone.
  const rewards = goods.map(([itemModelId, num]) => ({ itemModelId, num })).filter(({ num }) => num > 0);
  // The time reaches the window only inside this text: 3600 becomes "hookreward_3600".
  openDialog(DialogWindowType.GetGiftTip, rewards, { others: `hookreward_${seconds}`, isModal: true });
}
