/*
 * Shows extra rewards in a window that the player has to confirm once for each entry. fill tells
 * the kinds of message apart by their class, sets title and text, and starts the count anew;
 * confirm then counts up and hides the window after the last entry. Only the arena's message
 * brings diamonds into the window, and only it is followed by a claim to the server.
 */
import { ResPath } from '../../../core/resPath';
import { DIAMONDS } from '../../../data/config/currencies';
import type { ExtraReward } from '../../../data/nodes/copies/gemCopyDataNode';
import { dynamicInfo } from '../../../data/zoneFights/endPanels';
import { lang, langList } from '../../../framework/utils/lang';
import { ResHurtRewardGoldSglMsg } from '../../../protocol/copies';
import { ReqGetArenaRankHigUpAwardMsg, ResArenaRankPanelItemsMsg } from '../../../protocol/zoneFight';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { GetItemTips, type ObtainedItem } from '../../framework/tips/getItemTips';
import { PageDailyCopy } from '../../packages/PageDailyCopy';

const View = layout(PageDailyCopy, 'ExteaRewards', {
  frame: 'm_n9',
  shine: 'm_shine',
  sure: 'm_sureBtn',
  text: 'm_text',
  item: 'm_item',
});

/** Tells of extra rewards, one for each confirmation: for damage, for targets, or for a best place in the arena. */
export class ExteaRewards extends dialog(View) {
  /**
   * Just its length matters, as the number of confirmations; the elements are not read, hence
   * unknown.
   */
  private arr: readonly unknown[] = [];
  private arrTip: ObtainedItem[] = [];
  private indexReward = 0;

  override initLogic() {
    // Only the confirmation claims.
    this.ui.frame.m_closeBtn.visible = false;
    this.ui.shine.url = `${ResPath.CommonUIPath}gongneng_xhh.png`;
    this.ui.sure.title = lang('132');
    this.click(this.ui.sure, () => this.confirm());
  }

  override fill({ arr: message }: { arr: ExtraReward }) {
    let amount = 0;
    if (message instanceof ResArenaRankPanelItemsMsg) {
      // Both places are looked up by key among the message's dynamic values, and an absent one
      // counts as 0.
      const [now, before] = ['rankHigNew', 'rankHigOld'].map(key => Number(dynamicInfo(message, key) ?? 0));
      this.arr = message.panelInfo.awards;
      this.title = lang('gxhd');
      // Nobody rises from no place at all.
      const rise = before > now ? `[color=#00ff00](+${before - now})[/color]` : '';
      // A smaller number is the better place: going from 50 to 30 adds (+20) in green.
      this.ui.text.ubb = `${lang('100105')}  ${now}${rise}`;
      // The amount is that of the first award; without awards it is 0, and no tip is prepared.
      amount = Number(message.panelInfo.awards[0]?.num ?? 0);
    } else {
      // Whatever is neither the arena's message nor the one for damage is treated as a reward for
      // targets.
      const isForDamage = message instanceof ResHurtRewardGoldSglMsg;
      this.arr = isForDamage ? message.modelIds : message.targetIdList;
      this.title = langList('ExteaRewards')[0];
      this.ui.text.text = lang(isForDamage ? 'extraForDamage' : 'extraForTarget');
    }
    // Starts from the first entry again, so a count left from an earlier fill cannot shorten this
    // one.
    this.indexReward = 0;
    this.arrTip = amount > 0 ? [[DIAMONDS, amount, 1]] : [];
    // This window stays above all others, so nobody would see the diamonds' tips.
    showItem(this.ui.item, DIAMONDS, amount, ItemClick.none);
  }

  /**
   * With three entries the first two confirmations leave the window open and the third closes it.
   * An empty list closes at the first, since 1 is not below 0. The diamonds' tip, if there is one,
   * is given at each confirmation.
   */
  private confirm() {
    if (this.arrTip.length) GetItemTips.Instance.setItemArr(this.arrTip);
    if (++this.indexReward < this.arr.length) return;
    // Read before the window hides, so the claim below does not depend on whether hiding touches
    // the arguments.
    const isArenas = this.args.arr instanceof ResArenaRankPanelItemsMsg;
    this.onHideSelf();
    if (isArenas) this.MsgDispatcher.sendNetData(new ReqGetArenaRankHigUpAwardMsg());
  }
}
